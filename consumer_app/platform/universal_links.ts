import { Linking, Platform } from 'react-native';
import { deploymentSettings } from '../deployment_settings';
import { readLink } from '../shared/link';
import { wasWithin } from '../shared/was_within';
import { hostOf } from '../shared/web_address';
import websitePaths from '../shared/website_paths.json';
import { urlLauncher } from './url_launcher';

export interface UniversalLinks {
  /** The link that started the app, if one did. Without a host it is one of the website. */
  initialLink(): Promise<string | undefined>;
  /** Once it was followed. It could be there again at the next start. */
  forgetInitialLink(): void;
  onLink(listener: (link: string) => void): () => void;
}

/** Whether the app knows the page. Phones hand over no others, unless they have an old list, or another app does it. */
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

/** Android hands the app its own website's pages on other ports, too: one that comes back would do so without end. */
function sendOn(link: string): void {
  if (link === sentOn?.link && wasWithin(timeToComeBack, sentOn.at)) return;
  sentOn = { link, at: Date.now() };
  void urlLauncher.open(link);
}

/**
 * What the app follows. Other pages go on to the browser at once: whoever sets a new password there cannot sign in
 * first. The Facebook login comes back by a link of its own, which holds the customer's access token.
 */
function forApp(link: string): string | undefined {
  if (/^tavirwines:/i.test(link) || isKnownPage(link)) return link;
  if (/^https?:/i.test(link)) sendOn(link);
  return undefined;
}

/** On iPhones the code can outlive its window. The next one is told of the link that the first one began with. */
let isInitialLinkOld = false;

export const universalLinks: UniversalLinks = {
  async initialLink() {
    if (isInitialLinkOld) return undefined;
    const opened = await Linking.getInitialURL();
    const link = opened ? forApp(opened) : undefined;
    if (link === undefined) universalLinks.forgetInitialLink();
    return link;
  },
  forgetInitialLink() {
    isInitialLinkOld = Platform.OS === 'ios';
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      const link = forApp(url);
      if (link !== undefined) listener(link);
    });
    return () => subscription.remove();
  },
};
