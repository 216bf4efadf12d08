package it.zelvo.downloads

import android.content.ContentResolver
import android.content.ContentValues
import android.os.Build
import android.os.Environment
import android.provider.MediaStore
import android.webkit.MimeTypeMap
import androidx.annotation.RequiresApi
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.io.IOException

/** Puts copies of the app's files into the phone's Download folder. */
class DownloadsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Downloads")

    AsyncFunction("add") { path: String, name: String, mimeType: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q) {
        insert(context.contentResolver, File(path), name, mimeType)
      } else {
        val folder = Environment.getExternalStoragePublicDirectory(Environment.DIRECTORY_DOWNLOADS)
        folder.mkdirs()
        File(path).copyTo(unused(folder, withEnding(File(name).name, mimeType)))
      }
    }
  }

  /** The system finds another name where this one is taken. */
  @RequiresApi(Build.VERSION_CODES.Q)
  private fun insert(resolver: ContentResolver, file: File, name: String, mimeType: String) {
    val values = ContentValues().apply {
      put(MediaStore.MediaColumns.DISPLAY_NAME, name)
      put(MediaStore.MediaColumns.MIME_TYPE, mimeType)
    }
    val copy = resolver.insert(MediaStore.Downloads.EXTERNAL_CONTENT_URI, values)
      ?: throw IOException("The Download folder takes no file")
    try {
      val output = resolver.openOutputStream(copy) ?: throw IOException("The copy can't be written")
      output.use { out -> file.inputStream().use { it.copyTo(out) } }
    } catch (error: IOException) {
      // half a document is worse than none
      resolver.delete(copy, null, null)
      throw error
    }
  }

  /** As newer phones do: without an ending nothing would open the file. */
  private fun withEnding(name: String, mimeType: String): String {
    val ending = MimeTypeMap.getSingleton().getExtensionFromMimeType(mimeType)
    return if (ending == null || File(name).extension.isNotEmpty()) name else "$name.$ending"
  }

  private fun unused(folder: File, name: String): File {
    val wanted = File(folder, name)
    val ending = name.removePrefix(wanted.nameWithoutExtension)
    val numbered = generateSequence(1) { it + 1 }.map {
      File(folder, "${wanted.nameWithoutExtension} ($it)$ending")
    }
    return (sequenceOf(wanted) + numbered).first { !it.exists() }
  }
}
