package com.tavirwines.consumer

import android.content.Intent
import android.net.Uri
import android.os.Bundle
import com.facebook.react.ReactActivity
import com.facebook.react.ReactApplication

/** Sees to it that a link is followed once, and where the customer wants it. */
abstract class LinkActivity : ReactActivity() {
  /**
   * From the list of recent apps, and whenever the system has ended the app meanwhile, it gets the intent that it
   * once began with again.
   */
  protected fun forgetFollowedLink(savedInstanceState: Bundle?) {
    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isFromHistory || savedInstanceState != null) intent = Intent(Intent.ACTION_MAIN)
  }

  /** React hears of an intent only while it runs. When it starts, it looks for the one that the app began with. */
  override fun onNewIntent(intent: Intent) {
    if ((application as ReactApplication).reactHost?.currentReactContext == null) setIntent(intent)
    super.onNewIntent(intent)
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
