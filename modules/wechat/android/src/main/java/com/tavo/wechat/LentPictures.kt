package com.tavo.wechat

import android.content.Context
import android.content.Intent
import android.net.Uri
import androidx.core.content.FileProvider
import java.io.File
import java.util.UUID

/** Pictures that WeChat, and nobody else, may read. */
class LentPictures : FileProvider() {
  companion object {
    fun lend(context: Context, picture: String): String {
      val folder = File(context.cacheDir, "wechat")
      folder.deleteRecursively()
      val copy = File(folder, "${UUID.randomUUID()}.jpg")
      File(requireNotNull(Uri.parse(picture).path)).copyTo(copy)
      val address = FileProvider.getUriForFile(context, "${context.packageName}.wechat.pictures", copy)
      context.grantUriPermission("com.tencent.mm", address, Intent.FLAG_GRANT_READ_URI_PERMISSION)
      return address.toString()
    }
  }
}
