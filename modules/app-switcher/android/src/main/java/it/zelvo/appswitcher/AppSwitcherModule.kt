package it.zelvo.appswitcher

import android.graphics.Color
import android.os.Build
import android.os.SystemClock
import android.view.View
import android.view.ViewGroup
import android.view.WindowManager.LayoutParams.FLAG_SECURE
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** After this time the cover goes by itself: scripts that have failed would never take it away. */
private const val PATIENCE_MS = 10_000L

/**
 * Keeps the app's last screen out of the app switcher, where the citizen may still take pictures of it. Who comes back
 * after a while doesn't see it either, until the scripts have asked for the unlock code.
 */
class AppSwitcherModule : Module() {
  private var isCoverWanted = false
  private var lockAfterMs = 0
  private var areCapturesForbidden = false
  private var isLeft = false
  private var leftAt = Long.MAX_VALUE
  private var cover: View? = null

  override fun definition() = ModuleDefinition {
    Name("AppSwitcher")

    AsyncFunction("cover") { lockAfterMs: Int ->
      isCoverWanted = true
      this@AppSwitcherModule.lockAfterMs = lockAfterMs
      protect()
    }.runOnQueue(Queues.MAIN)

    AsyncFunction<Unit>("uncover") {
      uncover()
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("forbidCaptures") { areForbidden: Boolean ->
      areCapturesForbidden = areForbidden
      protect()
    }.runOnQueue(Queues.MAIN)

    OnActivityEntersForeground {
      isLeft = false
      // the system may have made the activity anew
      protect()
      if (isCoverWanted && SystemClock.elapsedRealtime() - leftAt >= lockAfterMs) {
        cover()
      }
    }

    OnActivityEntersBackground {
      isLeft = true
      if (cover == null) {
        leftAt = SystemClock.elapsedRealtime()
      }
      protect()
    }
  }

  private fun cover() {
    uncover()
    val activity = appContext.currentActivity ?: return
    val view = View(activity)
    view.setBackgroundColor(Color.WHITE)
    view.isClickable = true
    activity.addContentView(
      view,
      ViewGroup.LayoutParams(ViewGroup.LayoutParams.MATCH_PARENT, ViewGroup.LayoutParams.MATCH_PARENT)
    )
    view.postDelayed({ uncover() }, PATIENCE_MS)
    cover = view
  }

  /** Who has left again meanwhile finds it covered. */
  private fun uncover() {
    if (!isLeft) {
      (cover?.parent as? ViewGroup)?.removeView(cover)
      cover = null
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
