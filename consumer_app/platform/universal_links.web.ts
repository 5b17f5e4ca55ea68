import type { UniversalLinks } from './universal_links';

export const universalLinks: UniversalLinks = {
  async initialLink() {
    return undefined;
  },
  onLink: () => () => {},
};
