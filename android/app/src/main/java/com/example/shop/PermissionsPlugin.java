package com.example.shop;

import android.Manifest;
import com.getcapacitor.Plugin;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.getcapacitor.annotation.Permission;

/** Tells whether the app may use the camera; Android has its pages believe that nobody was asked yet. */
@CapacitorPlugin(name = "Permissions", permissions = @Permission(alias = "camera", strings = Manifest.permission.CAMERA))
public class PermissionsPlugin extends Plugin {}
