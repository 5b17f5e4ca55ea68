package com.tavirwines.consumer

import android.graphics.Bitmap
import android.webkit.GeolocationPermissions
import android.webkit.PermissionRequest
import com.facebook.react.ReactPackage
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ViewManager
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import com.reactnativecommunity.webview.RNCWebViewManager
import com.reactnativecommunity.webview.RNCWebViewWrapper

/** Refuses permissions to web pages. The library would grant them all permissions of the app, such as the camera. */
private class RefusingClient(page: RNCWebView) : RNCWebChromeClient(page) {
  init {
    // Let the app decide whether a page may open a new window.
    setHasOnOpenWindowEvent(true)
  }

  override fun onPermissionRequest(request: PermissionRequest) = request.deny()

  override fun onGeolocationPermissionsShowPrompt(
    origin: String,
    callback: GeolocationPermissions.Callback,
  ) = callback.invoke(origin, false, false)

  /** Without a poster, the app crashes on some devices when a page shows a film. */
  override fun getDefaultVideoPoster(): Bitmap =
    Bitmap.createBitmap(50, 50, Bitmap.Config.ARGB_8888)
}

private class RefusingManager : RNCWebViewManager() {
  /** Some properties set the library's own client. Replaces it after all properties are set, before a page loads. */
  override fun onAfterUpdateTransaction(view: RNCWebViewWrapper) {
    val page = view.webView
    if (page.webChromeClient !is RefusingClient) page.webChromeClient = RefusingClient(page)
    super.onAfterUpdateTransaction(view)
  }
}

/** Replaces the library's web view: if two views have the same name, React Native uses the later one. */
class WebPages : ReactPackage {
  override fun createViewManagers(
    reactContext: ReactApplicationContext,
  ): List<ViewManager<in Nothing, in Nothing>> = listOf(RefusingManager())
}
