package app.orlem.foreground

import android.content.Context
import android.view.View
import android.view.View.IMPORTANT_FOR_ACCESSIBILITY_NO_HIDE_DESCENDANTS as HIDDEN
import android.view.ViewGroup
import expo.modules.kotlin.AppContext
import expo.modules.kotlin.views.ExpoView

/**
 * Marks the view in which it stands as the one in front: while it is there, screen readers reach nothing that lies beside
 * that view. iPhones offer this by themselves.
 */
class Foreground(context: Context, appContext: AppContext) : ExpoView(context, appContext) {
  /** The views beside it, and how they were before. */
  private var beside = mapOf<View, Int>()

  override fun onAttachedToWindow() {
    super.onAttachedToWindow()
    val front = parent as? ViewGroup ?: return
    val place = front.parent as? ViewGroup ?: return
    beside = (0 until place.childCount)
      .map { place.getChildAt(it) }
      // Views hidden by another one are shown by that one again.
      .filter { it != front && it.importantForAccessibility != HIDDEN }
      .associateWith { it.importantForAccessibility }
    for (view in beside.keys) view.importantForAccessibility = HIDDEN
  }

  override fun onDetachedFromWindow() {
    for ((view, before) in beside) view.importantForAccessibility = before
    beside = mapOf()
    super.onDetachedFromWindow()
  }
}
