package com.tavo.wechat

import com.tencent.mm.opensdk.modelbiz.WXLaunchMiniProgram
import com.tencent.mm.opensdk.modelmsg.SendAuth
import com.tencent.mm.opensdk.modelmsg.SendMessageToWX
import com.tencent.mm.opensdk.openapi.IWXAPI
import com.tencent.mm.opensdk.openapi.WXAPIFactory
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.util.UUID

class WechatModule : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("Wechat")

    Events("onAnswer")

    OnCreate {
      report = { answer -> sendEvent("onAnswer", answer) }
    }

    OnDestroy {
      report = null
    }

    AsyncFunction("register") { appId: String, _: String ->
      val created = WXAPIFactory.createWXAPI(context, appId, true)
      api = created
      return@AsyncFunction created.registerApp(appId)
    }

    AsyncFunction<Boolean>("isInstalled") {
      api?.isWXAppInstalled() ?: false
    }

    AsyncFunction("signIn") { scope: String, state: String ->
      val request = SendAuth.Req()
      request.scope = scope
      request.state = state
      return@AsyncFunction api?.sendReq(request) ?: false
    }

    AsyncFunction("share") { message: Message ->
      val request = SendMessageToWX.Req()
      request.transaction = UUID.randomUUID().toString()
      request.scene = message.scene
      request.message = message.pack(context)
      return@AsyncFunction api?.sendReq(request) ?: false
    }

    AsyncFunction("launchMiniProgram") { userName: String ->
      val request = WXLaunchMiniProgram.Req()
      request.userName = userName
      request.miniprogramType = WXLaunchMiniProgram.Req.MINIPTOGRAM_TYPE_RELEASE
      return@AsyncFunction api?.sendReq(request) ?: false
    }
  }

  companion object {
    var api: IWXAPI? = null
    var report: ((Map<String, Any?>) -> Unit)? = null
  }
}
