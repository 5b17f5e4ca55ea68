import type { UniversalLinks } from './universal_links';

export const universalLinks: UniversalLinks = {
  /** The address that was opened, as one of the website: whatever host serves the app has no say in it. */
  async initialLink() {
    const { hash, pathname, search } = window.location;
    return pathname === '/' ? undefined : `${pathname}${search}${hash}`;
  },
  forgetInitialLink: () => window.history.replaceState(window.history.state, '', '/'),
  onLink: () => () => {},
};
