import { Linking, Platform } from 'react-native';
import { deploymentSettings } from '../deployment_settings';
import { readLink } from '../shared/link';
import { isWithinLast } from '../shared/is_within_last';
import { hostOf } from '../shared/url';
import websitePaths from '../shared/website_paths.json';
import { urlLauncher } from './url_launcher';

export interface UniversalLinks {
  /** Returns the link that launched the app, if any. A link without a host belongs to the website. */
  initialLink(): Promise<string | undefined>;
  /** Call after the initial link was followed. Otherwise, a new window could follow it again. */
  forgetInitialLink(): void;
  onLink(listener: (link: string) => void): () => void;
}

/**
 * True if the app has this page of the website. Phones pass other pages to the app only if their list of supported
 * links is outdated. Other apps can send any link.
 */
function isKnownPage(link: string): boolean {
  const path = `/${readLink(link)?.segments.join('/') ?? ''}`;
  return (
    hostOf(link) === hostOf(deploymentSettings.websites.UK) &&
    websitePaths.some((known) =>
      known.endsWith('*') ? path.startsWith(known.slice(0, -1)) : path === known,
    )
  );
}

const timeToComeBack = 3_000;
let sentOn: { link: string; at: number } | undefined;

/**
 * Opens a link in the browser, unless it has just come back from there. That prevents an endless loop: Android also
 * passes pages on other ports of our website to the app.
 */
function sendOn(link: string): void {
  if (link === sentOn?.link && isWithinLast(timeToComeBack, sentOn.at)) return;
  sentOn = { link, at: Date.now() };
  void urlLauncher.open(link);
}

/**
 * Returns the link if the app can open it. Opens other web pages in the browser at once, without a sign-in: a customer
 * who sets a new password there can't sign in first. Drops all other links, such as the Facebook login's, which
 * contains the customer's access token.
 */
function forApp(link: string): string | undefined {
  if (/^tavirwines:/i.test(link) || isKnownPage(link)) return link;
  if (/^https?:/i.test(link)) sendOn(link);
  return undefined;
}

/**
 * On iOS, JavaScript can outlive the window. The system then returns the first window's link again for the next window.
 */
let isInitialLinkStale = false;

export const universalLinks: UniversalLinks = {
  async initialLink() {
    if (isInitialLinkStale) return undefined;
    const opened = await Linking.getInitialURL();
    const link = opened ? forApp(opened) : undefined;
    if (link === undefined) universalLinks.forgetInitialLink();
    return link;
  },
  forgetInitialLink() {
    isInitialLinkStale = Platform.OS === 'ios';
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      const link = forApp(url);
      if (link !== undefined) listener(link);
    });
    return () => subscription.remove();
  },
};
