// Tells people whose phone or browser is too old for the app what to update. Even the oldest has to understand this file.
function sayWhatToUpdate() {
  var iPhone = ['iOS', '应用需要 iOS 16.4 或更高版本。请打开手机的“设置 › 通用 › 软件更新”，更新后再打开应用。']
  var android = [
    '系统 WebView',
    '手机自带的“Android System WebView”版本过低，应用无法运行。请在应用商店更新它，然后重新打开应用。商店里没有时，请在手机设置中更新系统。',
    '<a href="market://details?id=com.google.android.webview" style="display:block;border-radius:8px;background:#0f6cbd;color:#fff;font-weight:600;line-height:44px;text-align:center;text-decoration:none">去更新</a>',
  ]
  var browser = ['浏览器', '当前浏览器版本过低，无法打开应用。请更新浏览器，或换用新版 Chrome、Edge。']
  var told = /iPhone|iPad|iPod/.test(navigator.userAgent) ? iPhone : window.androidBridge ? android : browser
  document.body.style.cssText = 'padding:80px 32px;background:#fff;color:#17212b;font:15px/24px sans-serif'
  document.body.innerHTML = [
    '<h1 style="font-size:22px">请更新',
    told[0],
    '</h1><p style="margin:16px 0 24px">',
    told[1],
    '</p>',
    told[2],
  ].join('')
  // The app doesn't begin.
  window.stop()
}

// Of all that the app needs, Android got the first last, and iPhones the second: vite.config.ts names their versions.
if (!window.CSS || !CSS.supports('selector(:has(a))') || !window.OffscreenCanvas) sayWhatToUpdate()
