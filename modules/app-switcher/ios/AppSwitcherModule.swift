import ExpoModulesCore
import UIKit

/** After this time the cover goes by itself: scripts that have failed would never take it away. */
private let patience: TimeInterval = 10

/**
 The system takes a picture of the app that is left, and shows it in the app switcher. A window of its own also
 covers what the app presents over its first screen. Who comes back after a while sees nothing else until the
 scripts have asked for the unlock code.
 */
public final class AppSwitcherModule: Module {
  /** seconds; none before the scripts want a cover */
  private var lockAfter: TimeInterval?
  private var leftAt = Date.distantPast
  private var cover: UIWindow?

  public func definition() -> ModuleDefinition {
    Name("AppSwitcher")

    AsyncFunction("cover") { (lockAfterMs: Double) in
      self.lockAfter = lockAfterMs / 1000
    }
    .runOnQueue(.main)

    AsyncFunction("uncover") {
      self.uncoverInFront()
    }
    .runOnQueue(.main)

    OnAppEntersBackground {
      if self.lockAfter != nil && self.cover == nil {
        self.leftAt = Date()
        self.cover = newCover()
      }
    }

    OnAppEntersForeground {
      // the clock may have been set back
      if abs(self.leftAt.timeIntervalSinceNow) < self.lockAfter ?? 0 {
        self.uncover()
      } else {
        DispatchQueue.main.asyncAfter(deadline: .now() + patience) {
          self.uncoverInFront()
        }
      }
    }
  }

  /** Who has left again meanwhile finds it covered. */
  private func uncoverInFront() {
    if UIApplication.shared.applicationState != .background {
      uncover()
    }
  }

  private func uncover() {
    cover?.isHidden = true
    cover = nil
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
