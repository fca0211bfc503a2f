package com.tavo.httpclient

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package

/** Sets up the client of `XMLHttpRequest` and `fetch`, before JavaScript runs. */
class HttpClientPackage : Package {
  override fun createApplicationLifecycleListeners(context: Context): List<ApplicationLifecycleListener> = listOf(ClientSetup)
}

private object ClientSetup : ApplicationLifecycleListener {
  override fun onCreate(application: Application) {
    // The toolkit's own client also keeps answers on disk, access tokens among them.
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder().addInterceptor(SentOnce).build()
    }
  }
}
