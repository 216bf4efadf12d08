import ExpoModulesCore
import UIKit

/// What the app still stores as it is left is written by then.
private let patience: TimeInterval = 2

/** Ends the app as the system does with one that was left long ago: it starts anew when it is opened again. */
public final class AppProcessModule: Module {
  public func definition() -> ModuleDefinition {
    Name("AppProcess")

    AsyncFunction("endUnseen") {
      // an app that sleeps meanwhile would end only as it is opened again
      let task = UIApplication.shared.beginBackgroundTask()
      DispatchQueue.main.asyncAfter(deadline: .now() + patience) {
        // whoever has come back meanwhile keeps it
        if UIApplication.shared.applicationState == .background {
          _exit(0)
        }
        UIApplication.shared.endBackgroundTask(task)
      }
    }
    .runOnQueue(.main)
  }
}
