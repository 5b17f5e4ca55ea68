package com.tavirwines.consumer

import android.content.Intent
import android.net.Uri
import android.os.Bundle
import com.facebook.react.ReactActivity
import expo.modules.quickactions.ExpoQuickActionsModule

/** Opens links and quick actions from outside the app only once, and pages of the website in a browser. */
abstract class LinkActivity : ReactActivity() {
  /**
   * Android repeats the first intent when the app is reopened from the list of recent apps, or after the system has
   * terminated it. Drops the link in such an intent. A newly tapped link arrives later, in `onNewIntent`.
   */
  protected fun forgetFollowedLink(savedInstanceState: Bundle?) {
    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    val isOld = isFromHistory || savedInstanceState != null
    setIntent(if (isOld) Intent(Intent.ACTION_MAIN) else asLink(intent))
  }

  /** React only notifies listeners that already exist. The app's code reads the latest intent when it adds its own. */
  override fun onNewIntent(intent: Intent) {
    setIntent(asLink(intent))
    super.onNewIntent(intent)
  }

  /**
   * Turns a quick action into a link. The quick actions library checks for the first action too early, and reports it
   * only once, even if the app's window is closed and reopened. Links can be read each time.
   */
  private fun asLink(intent: Intent): Intent {
    val action = ExpoQuickActionsModule.convertShortcutIntent(intent) ?: return intent
    return Intent(Intent.ACTION_VIEW, Uri.parse("quickaction:${action.id}"))
  }

  /** Opens website URLs in a browser, as Android would return them to this app. The selector matches any browser. */
  override fun startActivity(intent: Intent) {
    val isPage = intent.action == Intent.ACTION_VIEW && intent.scheme in listOf("http", "https")
    if (isPage && intent.resolveActivity(packageManager)?.packageName == packageName) {
      intent.selector =
        Intent(Intent.ACTION_VIEW, Uri.parse("https:")).addCategory(Intent.CATEGORY_BROWSABLE)
      intent.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK)
    }
    super.startActivity(intent)
  }
}
