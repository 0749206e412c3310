package app.orlem.visibility

import android.os.Handler
import android.os.Looper
import androidx.lifecycle.Lifecycle
import androidx.lifecycle.LifecycleEventObserver
import androidx.lifecycle.ProcessLifecycleOwner
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val HIDDEN = "hidden"

/**
 * Says whether the app can be seen. React Native calls it away already when a window of the system lies over it, such as
 * the question for a permission.
 */
class VisibilityModule : Module() {
  private val lifecycle get() = ProcessLifecycleOwner.get().lifecycle
  private val main = Handler(Looper.getMainLooper())
  private val observer = LifecycleEventObserver { _, event ->
    if (event == Lifecycle.Event.ON_STOP) sendEvent(HIDDEN)
  }

  override fun definition() = ModuleDefinition {
    Name("Visibility")
    Events(HIDDEN)

    Function("isVisible") { lifecycle.currentState.isAtLeast(Lifecycle.State.STARTED) }

    OnCreate { main.post { lifecycle.addObserver(observer) } }
    OnDestroy { main.post { lifecycle.removeObserver(observer) } }
  }
}
