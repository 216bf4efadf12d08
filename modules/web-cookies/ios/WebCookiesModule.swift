import ExpoModulesCore
import WebKit

/** Web views keep their cookies apart from those of the app's own requests. */
public final class WebCookiesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebCookies")

    AsyncFunction("clear") { (promise: Promise) in
      WKWebsiteDataStore.default().removeData(
        ofTypes: [WKWebsiteDataTypeCookies],
        modifiedSince: .distantPast
      ) {
        promise.resolve()
      }
    }
    .runOnQueue(.main)
  }
}
