package it.zelvo.wholepages

import android.webkit.WebView
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Lets web views draw all of their page, and not only what is near the screen. */
class WholePagesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WholePages")

    // not when the app starts: this loads the system's browser
    Function("enable") {
      WebView.enableSlowWholeDocumentDraw()
    }
  }
}
