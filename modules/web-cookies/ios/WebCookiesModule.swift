import ExpoModulesCore
import SafariServices
import WebKit

/** Web views, and the browser's pages over the app, keep what sites leave apart from the app's own requests. */
public final class WebCookiesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebCookies")

    AsyncFunction("clear") { (promise: Promise) in
      SFSafariViewController.DataStore.default.clearWebsiteData {}
      WKWebsiteDataStore.default().removeData(
        ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(),
        modifiedSince: .distantPast
      ) {
        promise.resolve()
      }
    }
    .runOnQueue(.main)
  }
}
