package it.zelvo.pagepermissions

import android.graphics.Bitmap
import android.webkit.PermissionRequest
import android.webkit.WebChromeClient
import com.facebook.react.ReactPackage
import com.facebook.react.ViewManagerOnDemandReactPackage
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ThemedReactContext
import com.facebook.react.uimanager.ViewManager
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import com.reactnativecommunity.webview.RNCWebViewManager
import com.reactnativecommunity.webview.RNCWebViewManagerImpl

/**
 * Pages inside the app never get the camera or the microphone: the library would hand them whatever the app itself may
 * use. React Native asks packages of this kind for a view before all others, the library's own among them.
 */
class PagePermissionsPackage : ReactPackage, ViewManagerOnDemandReactPackage {
  override fun createViewManagers(reactContext: ReactApplicationContext) =
    emptyList<ViewManager<in Nothing, in Nothing>>()

  override fun getViewManagerNames(reactContext: ReactApplicationContext) = listOf(RNCWebViewManagerImpl.NAME)

  override fun createViewManager(
    reactContext: ReactApplicationContext,
    viewManagerName: String
  ): ViewManager<in Nothing, in Nothing>? =
    if (viewManagerName == RNCWebViewManagerImpl.NAME) PageManager() else null
}

private class PageManager : RNCWebViewManager() {
  override fun createViewInstance(context: ThemedReactContext) =
    RNCWebViewManagerImpl(true).createViewInstance(context, Page(context))
}

private class Page(context: ThemedReactContext) : RNCWebView(context) {
  /** The library makes a new client whenever a property of the view asks for it. */
  override fun setWebChromeClient(client: WebChromeClient?) = super.setWebChromeClient(client?.let { PageClient(this) })
}

private class PageClient(page: RNCWebView) : RNCWebChromeClient(page) {
  init {
    setHasOnOpenWindowEvent(true)
  }

  override fun onPermissionRequest(request: PermissionRequest) = request.deny()

  // as the library's own: without a picture some systems end the app
  override fun getDefaultVideoPoster(): Bitmap = Bitmap.createBitmap(50, 50, Bitmap.Config.ARGB_8888)
}
