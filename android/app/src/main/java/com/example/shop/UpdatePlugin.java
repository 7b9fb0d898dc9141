package com.example.shop;

import android.annotation.SuppressLint;
import android.content.Intent;
import android.content.pm.PackageInfo;
import android.content.pm.PackageManager;
import android.net.Uri;
import androidx.core.content.FileProvider;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.io.File;
import java.io.FileOutputStream;
import java.io.IOException;
import java.io.InputStream;
import java.io.OutputStream;
import java.net.HttpURLConnection;
import java.net.URL;
import java.util.Arrays;

/** Gets a newer package of the app and hands it to the phone, if it is the same app from the same maker. */
@CapacitorPlugin(name = "Update")
public class UpdatePlugin extends Plugin {

    private static final int STANDSTILL = 60_000;

    /** Whose package is wanted: nobody's any more once it has been called off. */
    private volatile PluginCall wanted;
    /** The package that has come and isn't offered yet. */
    private File arrived;
    private boolean isInFront;

    @PluginMethod
    public void install(PluginCall call) {
        wanted = call;
        new Thread(() -> {
            try {
                File file = newFile();
                if (!download(call, file)) call.reject("The package didn't arrive.", "LOST");
                else if (!isOurs(file)) call.reject("It is another app, or comes from another maker.", "FOREIGN");
                else {
                    getActivity().runOnUiThread(() -> {
                        arrived = file;
                        offer();
                    });
                    call.resolve();
                }
            } catch (Exception error) {
                call.reject("The package didn't arrive.", "LOST", error);
            }
        }).start();
    }

    @PluginMethod
    public void cancel(PluginCall call) {
        wanted = null;
        call.resolve();
    }

    /** It lies in the app's own folder, where no other app can exchange it once it has been checked. */
    private File newFile() throws IOException {
        File folder = new File(getContext().getCacheDir(), "update");
        folder.mkdirs();
        for (File former : folder.listFiles()) former.delete();
        return File.createTempFile("app", ".apk", folder);
    }

    /** Answers whether the whole package has come and is still wanted. */
    private boolean download(PluginCall call, File file) throws IOException {
        HttpURLConnection connection = (HttpURLConnection) new URL(call.getString("address")).openConnection();
        connection.setConnectTimeout(STANDSTILL);
        connection.setReadTimeout(STANDSTILL);
        // Of a package that was compressed on its way, nobody could tell how long it should be.
        connection.setRequestProperty("Accept-Encoding", "identity");
        if (connection.getResponseCode() != HttpURLConnection.HTTP_OK) return false;
        try (InputStream from = connection.getInputStream(); OutputStream to = new FileOutputStream(file)) {
            byte[] piece = new byte[64 * 1024];
            for (int length; wanted == call && (length = from.read(piece)) > 0; ) to.write(piece, 0, length);
        }
        long whole = connection.getContentLengthLong();
        return wanted == call && (whole < 0 || whole == file.length());
    }

    /** The newer way to ask for signers finds none in a file on Android 9. */
    @SuppressLint("PackageManagerGetSignatures")
    @SuppressWarnings("deprecation")
    private boolean isOurs(File file) throws PackageManager.NameNotFoundException {
        PackageManager packages = getContext().getPackageManager();
        PackageInfo own = packages.getPackageInfo(getContext().getPackageName(), PackageManager.GET_SIGNATURES);
        PackageInfo offered = packages.getPackageArchiveInfo(file.getPath(), PackageManager.GET_SIGNATURES);
        return (
            offered != null &&
            own.packageName.equals(offered.packageName) &&
            Arrays.equals(own.signatures, offered.signatures)
        );
    }

    @Override
    protected void handleOnResume() {
        isInFront = true;
        offer();
    }

    @Override
    protected void handleOnPause() {
        isInFront = false;
    }

    /** Android opens its installer only for an app that somebody is looking at: until then, the package waits. */
    private void offer() {
        if (arrived == null || !isInFront) return;
        Uri address = FileProvider.getUriForFile(getContext(), getContext().getPackageName() + ".fileprovider", arrived);
        arrived = null;
        getContext().startActivity(
            new Intent(Intent.ACTION_VIEW)
                .setDataAndType(address, "application/vnd.android.package-archive")
                .addFlags(Intent.FLAG_GRANT_READ_URI_PERMISSION | Intent.FLAG_ACTIVITY_NEW_TASK)
        );
    }
}
