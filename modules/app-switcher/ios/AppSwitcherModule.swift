import ExpoModulesCore
import UIKit

/**
 The system takes a picture of the app that is left, and shows it in the app switcher. A window of its own also
 covers what the app presents over its first screen.
 */
public final class AppSwitcherModule: Module {
  private var isWanted = false
  private var cover: UIWindow?

  public func definition() -> ModuleDefinition {
    Name("AppSwitcher")

    AsyncFunction("cover") {
      self.isWanted = true
    }
    .runOnQueue(.main)

    OnAppEntersBackground {
      if self.isWanted && self.cover == nil {
        self.cover = newCover()
      }
    }

    OnAppEntersForeground {
      self.cover?.isHidden = true
      self.cover = nil
    }
  }
}

private func newCover() -> UIWindow? {
  let scenes = UIApplication.shared.connectedScenes.compactMap { $0 as? UIWindowScene }
  guard let scene = scenes.first else {
    return nil
  }
  let window = UIWindow(windowScene: scene)
  window.windowLevel = .alert + 1
  window.rootViewController = UIViewController()
  window.rootViewController?.view.backgroundColor = .systemBackground
  window.isHidden = false
  return window
}
