package com.tavo.alipay

import com.alipay.sdk.app.PayTask
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

class AlipayModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Alipay")

    AsyncFunction("pay") Coroutine { order: String ->
      val activity = appContext.throwingActivity
      // It holds its thread until the user is back, and the other modules share theirs.
      val result = withContext(Dispatchers.IO) { PayTask(activity).payV2(order, true) }
      return@Coroutine mapOf("resultStatus" to result["resultStatus"], "memo" to result["memo"])
    }
  }
}
