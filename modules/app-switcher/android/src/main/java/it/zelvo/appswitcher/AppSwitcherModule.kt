package it.zelvo.appswitcher

import android.os.Build
import android.view.WindowManager.LayoutParams.FLAG_SECURE
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Keeps the app's last screen out of the app switcher, while the citizen may still take pictures of it. */
class AppSwitcherModule : Module() {
  private var isWanted = false
  private var isFlagOurs = false

  override fun definition() = ModuleDefinition {
    Name("AppSwitcher")

    AsyncFunction<Unit>("cover") {
      isWanted = true
      keepOut()
    }.runOnQueue(Queues.MAIN)

    OnActivityEntersForeground {
      if (isFlagOurs) {
        appContext.currentActivity?.window?.clearFlags(FLAG_SECURE)
        isFlagOurs = false
      }
      // the system may have made the activity anew
      if (isWanted) {
        keepOut()
      }
    }

    OnActivityEntersBackground {
      val window = appContext.currentActivity?.window
      // older systems know only one flag for both: it is set while nobody looks, unless the screen has it anyway
      if (isWanted && !knowsSwitcher && window != null && window.attributes.flags and FLAG_SECURE == 0) {
        window.addFlags(FLAG_SECURE)
        isFlagOurs = true
      }
    }
  }

  private val knowsSwitcher = Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU

  private fun keepOut() {
    if (knowsSwitcher) {
      appContext.currentActivity?.setRecentsScreenshotEnabled(false)
    }
  }
}
