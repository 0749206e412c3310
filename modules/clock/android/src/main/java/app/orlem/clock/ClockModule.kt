package app.orlem.clock

import android.os.SystemClock
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** A clock that can't be set and goes on while the phone sleeps, when that of the script stands still. */
class ClockModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Clock")

    Function("now") { SystemClock.elapsedRealtime().toDouble() }
  }
}
