import { Listeners } from '../shared/listeners';
import type { UniversalLinks } from './universal_links';

interface UniversalLinksFake extends UniversalLinks {
  /** The link that launched the app. Set to an error to make `initialLink` fail. */
  initial: string | Error | undefined;
  open(link: string): void;
  reset(): void;
}

const listeners = new Listeners<string>();

export const universalLinks: UniversalLinksFake = {
  initial: undefined,
  async initialLink() {
    if (universalLinks.initial instanceof Error) throw universalLinks.initial;
    return universalLinks.initial;
  },
  forgetInitialLink() {
    universalLinks.initial = undefined;
  },
  onLink: (listener) => listeners.add(listener),
  open: (link) => listeners.notify(link),
  reset() {
    universalLinks.initial = undefined;
    listeners.clear();
  },
};
