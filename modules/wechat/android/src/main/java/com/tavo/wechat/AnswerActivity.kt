package com.tavo.wechat

import android.app.Activity
import android.content.Intent
import android.os.Bundle
import com.tencent.mm.opensdk.modelbase.BaseReq
import com.tencent.mm.opensdk.modelbase.BaseResp
import com.tencent.mm.opensdk.modelmsg.SendAuth
import com.tencent.mm.opensdk.modelmsg.SendMessageToWX
import com.tencent.mm.opensdk.openapi.IWXAPIEventHandler

/** WeChat starts it with its answer. Any other app can too: nothing that arrives here may do harm. */
class AnswerActivity : Activity(), IWXAPIEventHandler {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    take(intent)
  }

  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    take(intent)
  }

  private fun take(intent: Intent) {
    runCatching { WechatModule.api?.handleIntent(intent, this) }
    finish()
  }

  override fun onReq(request: BaseReq) = Unit

  override fun onResp(response: BaseResp) {
    val answer = mutableMapOf<String, Any?>("errCode" to response.errCode, "errStr" to response.errStr)
    if (response is SendAuth.Resp) {
      answer["to"] = "signIn"
      answer["code"] = response.code
      answer["state"] = response.state
    }
    if (response is SendMessageToWX.Resp) answer["to"] = "share"
    WechatModule.report?.invoke(answer)
  }
}
