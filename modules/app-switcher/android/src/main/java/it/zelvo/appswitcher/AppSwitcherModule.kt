package it.zelvo.appswitcher

import android.os.Build
import android.view.WindowManager.LayoutParams.FLAG_SECURE
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Keeps the app's last screen out of the app switcher, where the citizen may still take pictures of it. */
class AppSwitcherModule : Module() {
  private var isCoverWanted = false
  private var areCapturesForbidden = false
  private var isLeft = false

  override fun definition() = ModuleDefinition {
    Name("AppSwitcher")

    AsyncFunction<Unit>("cover") {
      isCoverWanted = true
      protect()
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("forbidCaptures") { areForbidden: Boolean ->
      areCapturesForbidden = areForbidden
      protect()
    }.runOnQueue(Queues.MAIN)

    OnActivityEntersForeground {
      isLeft = false
      // the system may have made the activity anew
      protect()
    }

    OnActivityEntersBackground {
      isLeft = true
      protect()
    }
  }

  private fun protect() {
    val activity = appContext.currentActivity ?: return
    val knowsSwitcher = Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU
    if (knowsSwitcher && isCoverWanted) {
      activity.setRecentsScreenshotEnabled(false)
    }
    // older systems know only one flag for both: it is set while nobody looks
    if (areCapturesForbidden || (isCoverWanted && isLeft && !knowsSwitcher)) {
      activity.window.addFlags(FLAG_SECURE)
    } else {
      activity.window.clearFlags(FLAG_SECURE)
    }
  }
}
