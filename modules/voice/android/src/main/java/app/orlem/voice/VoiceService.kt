package app.orlem.voice

import android.app.Notification
import android.app.PendingIntent
import android.app.Service
import android.content.Context
import android.content.Intent
import android.content.pm.ServiceInfo.FOREGROUND_SERVICE_TYPE_MEDIA_PLAYBACK
import android.content.pm.ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE
import android.os.Process
import androidx.core.app.NotificationChannelCompat
import androidx.core.app.NotificationCompat
import androidx.core.app.NotificationManagerCompat
import androidx.core.app.ServiceCompat

private const val CHANNEL = "voice"
private const val TEXT = "text"
private const val NOTIFICATION_ID = 1

/** While it runs, Android leaves the app its microphone and its voices, and shows a notification for it. */
class VoiceService : Service() {
  override fun onBind(intent: Intent?) = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    if (intent != null) {
      val notification = notificationOf(intent)
      // A listener may never have allowed the microphone.
      show(notification, FOREGROUND_SERVICE_TYPE_MICROPHONE or FOREGROUND_SERVICE_TYPE_MEDIA_PLAYBACK) ||
        show(notification, FOREGROUND_SERVICE_TYPE_MEDIA_PLAYBACK)
    }
    // After a crash there is no conversation to return to.
    return START_NOT_STICKY
  }

  /** Wiping the app away hangs up. Because of the service Android would let it speak on, without a screen. */
  override fun onTaskRemoved(rootIntent: Intent?) {
    // A browser page of the app can be wiped away alone.
    if (rootIntent?.component == launchIntent()?.component) Process.killProcess(Process.myPid())
  }

  private fun launchIntent() = packageManager.getLaunchIntentForPackage(packageName)

  private fun show(notification: Notification, types: Int) =
    runCatching { ServiceCompat.startForeground(this, NOTIFICATION_ID, notification, types) }.isSuccess

  private fun notificationOf(intent: Intent): Notification {
    val channel = NotificationChannelCompat.Builder(CHANNEL, NotificationManagerCompat.IMPORTANCE_LOW)
      .setName(intent.getStringExtra(CHANNEL))
      .build()
    NotificationManagerCompat.from(this).createNotificationChannel(channel)
    val press = launchIntent()?.let { PendingIntent.getActivity(this, 0, it, PendingIntent.FLAG_IMMUTABLE) }
    return NotificationCompat.Builder(this, CHANNEL)
      .setSmallIcon(R.drawable.headphones)
      .setContentTitle(intent.getStringExtra(TEXT))
      .setContentIntent(press)
      .setCategory(NotificationCompat.CATEGORY_CALL)
      .setOngoing(true)
      .setShowWhen(false)
      .build()
  }

  companion object {
    fun intent(context: Context, text: String, channel: String): Intent =
      Intent(context, VoiceService::class.java).putExtra(TEXT, text).putExtra(CHANNEL, channel)
  }
}
