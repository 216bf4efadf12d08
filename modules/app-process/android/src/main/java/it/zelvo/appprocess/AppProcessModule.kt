package it.zelvo.appprocess

import android.app.ActivityManager
import android.app.ActivityManager.RunningAppProcessInfo
import android.os.Handler
import android.os.Looper
import android.os.Process
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What the app still stores as it is left is written by then. */
private const val PATIENCE_MS = 5000L

/** Ends the app as the system does with one that was left long ago: it starts anew when it is opened again. */
class AppProcessModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("AppProcess")

    AsyncFunction<Unit>("endUnseen") {
      Handler(Looper.getMainLooper()).postDelayed({ endIfUnseen() }, PATIENCE_MS)
    }
  }

  /** Whoever has come back meanwhile keeps it, as does an app behind a question of the system's. */
  private fun endIfUnseen() {
    val state = RunningAppProcessInfo()
    ActivityManager.getMyMemoryState(state)
    if (state.importance >= RunningAppProcessInfo.IMPORTANCE_CACHED) {
      Process.killProcess(Process.myPid())
    }
  }
}
