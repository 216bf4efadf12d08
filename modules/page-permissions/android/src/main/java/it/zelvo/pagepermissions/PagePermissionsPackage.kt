package it.zelvo.pagepermissions

import android.graphics.Bitmap
import android.net.http.SslError
import android.webkit.PermissionRequest
import android.webkit.SslErrorHandler
import android.webkit.WebChromeClient
import android.webkit.WebResourceRequest
import android.webkit.WebView
import com.facebook.react.ReactPackage
import com.facebook.react.ViewManagerOnDemandReactPackage
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ThemedReactContext
import com.facebook.react.uimanager.ViewManager
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import com.reactnativecommunity.webview.RNCWebViewClient
import com.reactnativecommunity.webview.RNCWebViewManager
import com.reactnativecommunity.webview.RNCWebViewManagerImpl
import com.reactnativecommunity.webview.RNCWebViewWrapper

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

  override fun addEventEmitters(context: ThemedReactContext, view: RNCWebViewWrapper) {
    super.addEventEmitters(context, view)
    view.webView.setWebViewClient(PageLoads())
  }
}

/** `data:` and `blob:` are what pages make themselves, for their frames. */
private val PAGES = setOf("http", "https", "about", "data", "blob")

private class PageLoads : RNCWebViewClient() {
  /**
   * The scripts don't hear which frame it is: one that isn't the page's own opens no other app. When they answer late,
   * the library loads the address: one that is for another app would put an error in the page's place.
   */
  override fun shouldOverrideUrlLoading(view: WebView, request: WebResourceRequest): Boolean {
    val isPage = request.url.scheme?.lowercase() in PAGES
    val isRefused = (isPage || request.isForMainFrame) && super.shouldOverrideUrlLoading(view, request)
    return isRefused || !isPage
  }

  /** The library compares the address with that of the page, which the first one doesn't have yet, and ends the app. */
  override fun onReceivedSslError(view: WebView, handler: SslErrorHandler, error: SslError) {
    if (view.url != null) {
      super.onReceivedSslError(view, handler, error)
      return
    }
    handler.cancel()
    onReceivedError(view, error.primaryError, "SSL error", error.url)
  }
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
