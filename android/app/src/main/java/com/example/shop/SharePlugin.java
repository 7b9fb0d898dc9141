package com.example.shop;

import android.content.Intent;
import android.util.Base64;
import androidx.core.content.FileProvider;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.io.File;
import java.io.FileOutputStream;
import java.io.IOException;
import java.io.OutputStream;

/** Opens the phone's own sheet to share a text or a picture. Android has it for apps, and not for pages. */
@CapacitorPlugin(name = "Share")
public class SharePlugin extends Plugin {

    @PluginMethod
    public void share(PluginCall call) {
        String type = call.getString("type", "text/plain");
        Intent content = new Intent(Intent.ACTION_SEND).setType(type);
        try {
            if (type.startsWith("text/")) content.putExtra(Intent.EXTRA_TEXT, call.getString("content"));
            else {
                File picture = store(Base64.decode(call.getString("content"), Base64.DEFAULT), type);
                String authority = getContext().getPackageName() + ".fileprovider";
                content.putExtra(Intent.EXTRA_STREAM, FileProvider.getUriForFile(getContext(), authority, picture));
            }
            getActivity().startActivity(Intent.createChooser(content, null));
            call.resolve();
        } catch (IOException error) {
            call.reject("The picture could not be stored.", error);
        }
    }

    /** The other app reads it whenever it likes: it stays until the next one takes its place. */
    private File store(byte[] bytes, String type) throws IOException {
        File folder = new File(getContext().getCacheDir(), "shared");
        folder.mkdirs();
        File picture = new File(folder, "picture." + type.substring(type.indexOf('/') + 1));
        try (OutputStream to = new FileOutputStream(picture)) {
            to.write(bytes);
        }
        return picture;
    }
}
