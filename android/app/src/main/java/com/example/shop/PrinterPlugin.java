package com.example.shop;

import android.Manifest;
import android.annotation.SuppressLint;
import android.bluetooth.BluetoothAdapter;
import android.bluetooth.BluetoothDevice;
import android.bluetooth.BluetoothManager;
import android.bluetooth.BluetoothSocket;
import android.content.BroadcastReceiver;
import android.content.Context;
import android.content.Intent;
import android.content.IntentFilter;
import android.location.LocationManager;
import android.os.Build;
import android.util.Base64;
import androidx.activity.result.ActivityResult;
import androidx.core.location.LocationManagerCompat;
import com.getcapacitor.JSObject;
import com.getcapacitor.PermissionState;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.ActivityCallback;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.getcapacitor.annotation.Permission;
import com.getcapacitor.annotation.PermissionCallback;
import java.io.IOException;
import java.util.UUID;
import java.util.concurrent.ExecutorService;
import java.util.concurrent.Executors;

/** Finds, pairs and feeds the label printer. The page says what to print, byte by byte. */
@SuppressLint("MissingPermission")
@CapacitorPlugin(
    name = "Printer",
    permissions = {
        @Permission(
            alias = "nearby",
            strings = { Manifest.permission.BLUETOOTH_SCAN, Manifest.permission.BLUETOOTH_CONNECT }
        ),
        @Permission(alias = "location", strings = Manifest.permission.ACCESS_FINE_LOCATION)
    }
)
public class PrinterPlugin extends Plugin {

    private static final UUID SERIAL_PORT = UUID.fromString("00001101-0000-1000-8000-00805F9B34FB");
    /** A link that is closed at once takes along what is still on its way. */
    private static final int ARRIVAL = 300;

    private final ExecutorService queue = Executors.newSingleThreadExecutor();
    /** Null on a phone without Bluetooth. */
    private BluetoothAdapter adapter;
    private BroadcastReceiver search;
    private volatile BluetoothSocket link;

    @Override
    public void load() {
        adapter = getContext().getSystemService(BluetoothManager.class).getAdapter();
    }

    @PluginMethod
    public void isOn(PluginCall call) {
        call.resolve(new JSObject().put("on", adapter != null && adapter.isEnabled()));
    }

    /** The phone asks the person itself. */
    @PluginMethod
    public void switchOn(PluginCall call) {
        if (mayGoOn(call)) startActivityForResult(call, new Intent(BluetoothAdapter.ACTION_REQUEST_ENABLE), "switchedOn");
    }

    @ActivityCallback
    private void switchedOn(PluginCall call, ActivityResult result) {
        isOn(call);
    }

    /** Tells of each device as it is "found", and when all were "searched". */
    @PluginMethod
    public void search(PluginCall call) {
        if (!mayGoOn(call)) return;
        stopSearching();
        search = new BroadcastReceiver() {
            @Override
            public void onReceive(Context context, Intent intent) {
                BluetoothDevice device = intent.getParcelableExtra(BluetoothDevice.EXTRA_DEVICE);
                if (device != null) notifyListeners("found", describe(device));
                else {
                    stopSearching();
                    notifyListeners("searched", new JSObject().put("code", whyNone()));
                }
            }
        };
        IntentFilter heard = new IntentFilter(BluetoothDevice.ACTION_FOUND);
        heard.addAction(BluetoothAdapter.ACTION_DISCOVERY_FINISHED);
        getContext().registerReceiver(search, heard);
        if (adapter.startDiscovery()) call.resolve();
        else {
            stopSearching();
            call.reject("The search did not start.", whyNone());
        }
    }

    /** Older phones keep the devices nearby to themselves while their location is off. */
    private String whyNone() {
        LocationManager manager = getContext().getSystemService(LocationManager.class);
        return permission().equals("location") && !LocationManagerCompat.isLocationEnabled(manager) ? "LOCATION_OFF" : null;
    }

    /** Nobody looks at what is found any more. The next search would otherwise hear the end of this one. */
    @PluginMethod
    public void endSearch(PluginCall call) {
        stopSearching();
        call.resolve();
    }

    private synchronized void stopSearching() {
        if (search == null) return;
        getContext().unregisterReceiver(search);
        search = null;
        adapter.cancelDiscovery();
    }

    /** Asks to pair with a device; `state` tells how it went. */
    @PluginMethod
    public void pair(PluginCall call) {
        if (!mayGoOn(call)) return;
        stopSearching();
        if (adapter.getRemoteDevice(call.getString("address")).createBond()) call.resolve();
        else call.reject("The device was not asked.");
    }

    @PluginMethod
    public void state(PluginCall call) {
        if (mayGoOn(call)) call.resolve(describe(adapter.getRemoteDevice(call.getString("address"))));
    }

    private static JSObject describe(BluetoothDevice device) {
        int bond = device.getBondState();
        String pairing = bond == BluetoothDevice.BOND_BONDED
            ? "paired"
            : bond == BluetoothDevice.BOND_BONDING ? "pairing" : "none";
        return new JSObject().put("name", device.getName()).put("address", device.getAddress()).put("pairing", pairing);
    }

    /** Sends bytes over a link of their own; without any, this tells whether the printer is there. */
    @PluginMethod
    public void print(PluginCall call) {
        if (!mayGoOn(call)) return;
        // The page has given up on whatever is still under way.
        close(link);
        queue.execute(() -> {
            adapter.cancelDiscovery();
            try {
                BluetoothDevice printer = adapter.getRemoteDevice(call.getString("address"));
                link = printer.createInsecureRfcommSocketToServiceRecord(SERIAL_PORT);
                link.connect();
                byte[] bytes = Base64.decode(call.getString("bytes", ""), Base64.DEFAULT);
                if (bytes.length > 0) {
                    link.getOutputStream().write(bytes);
                    link.getOutputStream().flush();
                    Thread.sleep(ARRIVAL);
                }
                call.resolve();
            } catch (IOException | IllegalArgumentException | InterruptedException error) {
                call.reject("The printer did not take it.", error);
            } finally {
                close(link);
            }
        });
    }

    private static void close(BluetoothSocket link) {
        try {
            if (link != null) link.close();
        } catch (IOException error) {
            // It is closed already.
        }
    }

    /** Older phones ask for the place instead, since who knows the devices nearby knows where they are. */
    private static String permission() {
        return Build.VERSION.SDK_INT >= Build.VERSION_CODES.S ? "nearby" : "location";
    }

    /** Whether the phone has Bluetooth and lets the app use it. The person may be asked first; then the call begins anew. */
    private boolean mayGoOn(PluginCall call) {
        if (adapter == null) call.reject("The phone has no Bluetooth.");
        else if (getPermissionState(permission()) == PermissionState.GRANTED) return true;
        else requestPermissionForAlias(permission(), call, "answered");
        return false;
    }

    @PermissionCallback
    private void answered(PluginCall call) {
        if (getPermissionState(permission()) != PermissionState.GRANTED) {
            call.reject("The person said no.", "DENIED");
            return;
        }
        switch (call.getMethodName()) {
            case "switchOn" -> switchOn(call);
            case "search" -> search(call);
            case "pair" -> pair(call);
            case "state" -> state(call);
            default -> print(call);
        }
    }

    @Override
    protected void handleOnDestroy() {
        stopSearching();
        close(link);
        queue.shutdown();
    }
}
