package it.zelvo.webcookies

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

/** Forgets what sites have kept in web views, and what earlier versions of the app have kept of its own requests. */
class WebCookiesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebCookies")

    AsyncFunction("clear") { promise: Promise ->
      WebStorage.getInstance().deleteAllData()
      CookieManager.getInstance().removeAllCookies { promise.resolve() }
    }.runOnQueue(Queues.MAIN)

    // before the first request opens the folder
    OnCreate {
      appContext.reactContext?.let { context ->
        val mark = File(context.noBackupFilesDir, "requests-forgotten")
        if (!mark.exists() && File(context.cacheDir, "http-cache").deleteRecursively()) {
          mark.createNewFile()
        }
      }
    }
  }
}
