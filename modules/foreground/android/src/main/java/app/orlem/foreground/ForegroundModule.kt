package app.orlem.foreground

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class ForegroundModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Foreground")
    View(Foreground::class) {}
  }
}
