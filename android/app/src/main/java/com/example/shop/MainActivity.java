package com.example.shop;

import android.os.Bundle;
import android.os.Environment;
import com.getcapacitor.BridgeActivity;
import java.io.File;

public class MainActivity extends BridgeActivity {

    @Override
    public void onCreate(Bundle savedInstanceState) {
        registerPlugin(PermissionsPlugin.class);
        registerPlugin(PrinterPlugin.class);
        registerPlugin(SharePlugin.class);
        registerPlugin(UpdatePlugin.class);
        deletePhotos();
        super.onCreate(savedInstanceState);
    }

    /** Each photo that was taken for the page was left in a file, several megabytes large. The page that begins has none. */
    private void deletePhotos() {
        File folder = getExternalFilesDir(Environment.DIRECTORY_PICTURES);
        File[] photos = folder == null ? null : folder.listFiles();
        if (photos != null) for (File photo : photos) photo.delete();
    }
}
