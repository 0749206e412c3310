package app.orlem.voice

import android.content.Intent
import android.media.AudioDeviceInfo.TYPE_BLE_HEADSET
import android.media.AudioDeviceInfo.TYPE_BLUETOOTH_A2DP
import android.media.AudioDeviceInfo.TYPE_BLUETOOTH_SCO
import android.media.AudioManager
import com.facebook.react.bridge.Arguments
import com.facebook.react.bridge.ReactContext
import com.facebook.react.jstasks.HeadlessJsTaskConfig
import com.facebook.react.jstasks.HeadlessJsTaskContext
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val NAME = "Voice"
private val wireless = setOf(TYPE_BLUETOOTH_A2DP, TYPE_BLUETOOTH_SCO, TYPE_BLE_HEADSET)

/** Lets the app hear, speak and keep time in the background, and detects headsets. */
class VoiceModule : Module() {
  private val context get() = appContext.reactContext as? ReactContext
  private var service: Intent? = null
  private var task: Int? = null

  override fun definition() = ModuleDefinition {
    Name(NAME)

    AsyncFunction("begin") { text: String, channel: String -> begin(text, channel) }
      .runOnQueue(Queues.MAIN)
    AsyncFunction("end") { end() }.runOnQueue(Queues.MAIN)
    Function("hasWirelessHeadset") { hasWirelessHeadset() }

    // The member may have allowed the microphone since, or a call began out of view.
    OnActivityEntersForeground { startService() }
    OnDestroy { end() }
  }

  private fun begin(text: String, channel: String) {
    end()
    val context = context ?: return
    service = VoiceService.intent(context, text, channel)
    startService()
    // Without a task the app's timers stand still in the background.
    val config = HeadlessJsTaskConfig(NAME, Arguments.createMap(), 0, true)
    task = HeadlessJsTaskContext.getInstance(context).startTask(config)
  }

  /** Known without any permission. */
  private fun hasWirelessHeadset(): Boolean {
    val audio = context?.getSystemService(AudioManager::class.java) ?: return false
    return audio.getDevices(AudioManager.GET_DEVICES_OUTPUTS).any { it.type in wireless }
  }

  /** Refused out of view; the app's return tries again. */
  private fun startService() {
    service?.let { runCatching { context?.startService(it) } }
  }

  private fun end() {
    val context = context ?: return
    service?.let(context::stopService)
    service = null
    task?.let(HeadlessJsTaskContext.getInstance(context)::finishTask)
    task = null
  }
}
