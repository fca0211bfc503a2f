package com.tavo.codereader

import android.graphics.Bitmap
import com.google.android.gms.tasks.Tasks
import com.google.mlkit.vision.barcode.BarcodeScannerOptions
import com.google.mlkit.vision.barcode.BarcodeScanning
import com.google.mlkit.vision.barcode.common.Barcode
import com.google.mlkit.vision.common.InputImage
import expo.modules.interfaces.imageloader.ImageLoaderInterface
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

/**
 * Reads the QR code in a picture. expo-camera has the same reader, but refuses to use it for pictures on phones without
 * Google Play.
 */
class CodeReaderModule : Module() {
  private val options = BarcodeScannerOptions.Builder().setBarcodeFormats(Barcode.FORMAT_QR_CODE).build()

  override fun definition() = ModuleDefinition {
    Name("CodeReader")

    AsyncFunction("read") Coroutine { address: String ->
      val loader = requireNotNull(appContext.service<ImageLoaderInterface>())
      val codes = withContext(Dispatchers.IO) {
        // What is loaded may lie in the graphics chip's memory, where the reader can't look.
        val picture = loader.loadImageForManipulationFromURL(address).get().copy(Bitmap.Config.ARGB_8888, false)
        BarcodeScanning.getClient(options).use { Tasks.await(it.process(InputImage.fromBitmap(picture, 0))) }
      }
      return@Coroutine codes.firstOrNull()?.rawValue
    }
  }
}
