package com.tavirwines.consumer

import android.content.Intent
import android.net.Uri
import android.os.Bundle
import com.facebook.react.ReactActivity
import expo.modules.quickactions.ExpoQuickActionsModule

/** Sees to it that whatever the customer taps outside the app is followed once, and where they want it. */
abstract class LinkActivity : ReactActivity() {
  /**
   * From the list of recent apps, and whenever the system has ended the app meanwhile, it gets the intent that it
   * once began with again. What has just been tapped comes after that, as a new one.
   */
  protected fun forgetFollowedLink(savedInstanceState: Bundle?) {
    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    val isOld = isFromHistory || savedInstanceState != null
    setIntent(if (isOld) Intent(Intent.ACTION_MAIN) else asLink(intent))
  }

  /** React tells of it only those who listen already. The app's code asks for the latest one when it begins to. */
  override fun onNewIntent(intent: Intent) {
    setIntent(asLink(intent))
    super.onNewIntent(intent)
  }

  /**
   * The library of quick actions looks for the one that opened the app too early, and tells of it once in the life of
   * the code, which can outlive its window. A link can be asked for each time.
   */
  private fun asLink(intent: Intent): Intent {
    val action = ExpoQuickActionsModule.convertShortcutIntent(intent) ?: return intent
    return Intent(Intent.ACTION_VIEW, Uri.parse("quickaction:${action.id}"))
  }

  /** The system would give pages of the website to this app again. Every browser takes an address without a host. */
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
