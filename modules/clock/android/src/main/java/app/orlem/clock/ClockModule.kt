package app.orlem.clock

import android.os.SystemClock
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The clock that nobody can set and that goes on while the phone sleeps. That of the script stands still then. */
class ClockModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Clock")

    Function("now") { SystemClock.elapsedRealtime().toDouble() }
  }
}
