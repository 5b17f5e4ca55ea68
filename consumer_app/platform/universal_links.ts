import { Linking, Platform } from 'react-native';
import { deploymentSettings } from '../deployment_settings';
import { parseLink } from '../shared/link';
import { isWithinLast } from '../shared/is_within_last';
import { hostOf } from '../shared/url';
import websitePaths from '../shared/website_paths.json';
import { urlLauncher } from './url_launcher';

export interface UniversalLinks {
  /**
   * Returns the link that launched the app, or `undefined` if there is none that the app can open. A link without a
   * host is a path on the shop's website.
   */
  initialLink(): Promise<string | undefined>;
  /** Call when the link that launched the app is followed. Otherwise, `initialLink` could return it again later. */
  forgetInitialLink(): void;
  onLink(listener: (link: string) => void): () => void;
}

/**
 * True if the app can show this page of the shop's website. Check this for every link: phones can have an outdated list
 * of the pages that the app supports, and other apps can send any link.
 */
function isKnownPage(link: string): boolean {
  const path = `/${parseLink(link)?.segments.join('/') ?? ''}`;
  return (
    hostOf(link) === hostOf(deploymentSettings.websites.UK) &&
    websitePaths.some((knownPath) =>
      knownPath.endsWith('*') ? path.startsWith(knownPath.slice(0, -1)) : path === knownPath,
    )
  );
}

const returnTimeLimit = 3_000;
let lastBrowserLink: { link: string; at: number } | undefined;

/**
 * Opens a link in the browser. Ignores a link that the browser has just passed back to the app, to prevent an endless
 * loop. This happens on Android with links to other ports of the shop's website.
 */
function openInBrowser(link: string): void {
  if (link === lastBrowserLink?.link && isWithinLast(returnTimeLimit, lastBrowserLink.at)) return;
  lastBrowserLink = { link, at: Date.now() };
  void urlLauncher.open(link);
}

/**
 * Returns the link if the app can open it. Opens other web links in the browser, such as the page for a new password,
 * which customers need while signed out. Drops all other links, such as the redirect after a Facebook login, which
 * contains an access token.
 */
function filterForApp(link: string): string | undefined {
  if (/^tavirwines:/i.test(link) || isKnownPage(link)) return link;
  if (/^https?:/i.test(link)) openInBrowser(link);
  return undefined;
}

/**
 * True on iOS after the app has handled the link that launched it, if any. When a new window opens while the app's
 * JavaScript is still running, iOS returns that link again.
 */
let isInitialLinkStale = false;

export const universalLinks: UniversalLinks = {
  async initialLink() {
    if (isInitialLinkStale) return undefined;
    const url = await Linking.getInitialURL();
    const link = url ? filterForApp(url) : undefined;
    if (link === undefined) universalLinks.forgetInitialLink();
    return link;
  },
  forgetInitialLink() {
    isInitialLinkStale = Platform.OS === 'ios';
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      const link = filterForApp(url);
      if (link !== undefined) listener(link);
    });
    return () => subscription.remove();
  },
};
