package it.zelvo.browserpages

import android.app.ActivityManager
import android.app.ActivityManager.AppTask
import android.content.Context
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

// as expo-web-browser starts them
private const val ACTIVITY = "expo.modules.webbrowser.BrowserProxyActivity"
private const val ADDRESS = "expo.modules.webbrowser.EXTRA_URL"

/** The web pages that the app has opened. Each is a task of its own, which outlasts the app's process. */
class BrowserPagesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("BrowserPages")

    AsyncFunction("addresses") {
      pages()
        // one that was closed is still among the recent tasks
        .filter { it.taskInfo.numActivities > 0 }
        .map { it.taskInfo.baseIntent.getStringExtra(ADDRESS).orEmpty() }
    }

    AsyncFunction("end") {
      pages().forEach { it.finishAndRemoveTask() }
    }
  }

  private fun pages(): List<AppTask> {
    val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
    val manager = context.getSystemService(Context.ACTIVITY_SERVICE) as ActivityManager
    return manager.appTasks.filter { it.taskInfo.baseIntent.component?.className == ACTIVITY }
  }
}
