package com.tavo.headphones

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.media.AudioManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Tells when sound is about to come out of the loudspeaker, as headphones are gone. expo-video doesn't listen to that. */
class HeadphonesModule : Module() {
  private val receiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) = sendEvent("onUnplugged")
  }

  /** Where it was registered, if it is. */
  private var listening: Context? = null

  override fun definition() = ModuleDefinition {
    Name("Headphones")

    Events("onUnplugged")

    OnStartObserving {
      listening = appContext.reactContext?.applicationContext?.also {
        it.registerReceiver(receiver, IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY))
      }
    }

    OnStopObserving { stop() }

    OnDestroy { stop() }
  }

  private fun stop() {
    listening?.unregisterReceiver(receiver)
    listening = null
  }
}
