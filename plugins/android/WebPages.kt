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

/** The library would give every page what the customer has allowed the app, such as the camera. */
private class RefusingClient(page: RNCWebView) : RNCWebChromeClient(page) {
  init {
    // The app decides about each window that a page wants to open.
    setHasOnOpenWindowEvent(true)
  }

  override fun onPermissionRequest(request: PermissionRequest) = request.deny()

  override fun onGeolocationPermissionsShowPrompt(
    origin: String,
    callback: GeolocationPermissions.Callback,
  ) = callback.invoke(origin, false, false)

  /** Without one, some devices end the app when a page shows a film. */
  override fun getDefaultVideoPoster(): Bitmap =
    Bitmap.createBitmap(50, 50, Bitmap.Config.ARGB_8888)
}

private class RefusingManager : RNCWebViewManager() {
  /** Some properties bring a client of the library's. The first page is loaded only after all of them. */
  override fun onAfterUpdateTransaction(view: RNCWebViewWrapper) {
    val page = view.webView
    if (page.webChromeClient !is RefusingClient) page.webChromeClient = RefusingClient(page)
    super.onAfterUpdateTransaction(view)
  }
}

/** Takes the place of the library's view: of two with the same name, the later one counts. */
class WebPages : ReactPackage {
  override fun createViewManagers(
    reactContext: ReactApplicationContext,
  ): List<ViewManager<in Nothing, in Nothing>> = listOf(RefusingManager())
}
