package com.tavo.wechat

import android.content.Context
import android.util.Base64
import com.tencent.mm.opensdk.modelmsg.WXImageObject
import com.tencent.mm.opensdk.modelmsg.WXMediaMessage
import com.tencent.mm.opensdk.modelmsg.WXMiniProgramObject
import com.tencent.mm.opensdk.modelmsg.WXWebpageObject
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record

/** A picture, a page of a mini program or a web page, whichever is given first. */
class Message : Record {
  @Field val scene: Int = 0
  @Field val title: String? = null
  @Field val description: String? = null
  /** A JPEG in Base64. */
  @Field val cover: String? = null
  @Field val picture: String? = null
  @Field val userName: String? = null
  @Field val path: String? = null
  @Field val withShareTicket: Boolean = false
  @Field val webpageUrl: String? = null

  private fun contentFor(context: Context): WXMediaMessage.IMediaObject {
    val message = this
    if (message.picture != null) {
      return WXImageObject().apply { imagePath = LentPictures.lend(context, message.picture) }
    }
    if (message.userName == null) {
      return WXWebpageObject().apply { webpageUrl = message.webpageUrl }
    }
    return WXMiniProgramObject().apply {
      miniprogramType = WXMiniProgramObject.MINIPTOGRAM_TYPE_RELEASE
      userName = message.userName
      path = message.path
      withShareTicket = message.withShareTicket
      webpageUrl = message.webpageUrl
    }
  }

  fun pack(context: Context): WXMediaMessage {
    val message = this
    return WXMediaMessage(contentFor(context)).apply {
      title = message.title
      description = message.description
      thumbData = message.cover?.let { Base64.decode(it, Base64.DEFAULT) }
    }
  }
}
