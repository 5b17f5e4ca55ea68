import type { UniversalLinks } from './universal_links';

export const universalLinks: UniversalLinks = {
  /**
   * Returns the browser's URL without its host. So it counts as a link to the shop's website, whatever host serves the
   * app.
   */
  async initialLink() {
    const { hash, pathname, search } = window.location;
    return pathname === '/' ? undefined : `${pathname}${search}${hash}`;
  },
  forgetInitialLink: () => window.history.replaceState(window.history.state, '', '/'),
  onLink: () => () => {},
};
