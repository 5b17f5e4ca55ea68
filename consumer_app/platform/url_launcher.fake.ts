import type { UrlLauncher } from './url_launcher';

interface UrlLauncherFake extends UrlLauncher {
  /** True for the URLs that an app on the device can open. */
  accepts: (url: string) => boolean;
  opened: string[];
  reset(): void;
}

const acceptAll = () => true;

export const urlLauncher: UrlLauncherFake = {
  accepts: acceptAll,
  opened: [],
  async canOpen(url) {
    return urlLauncher.accepts(url);
  },
  async open(url) {
    const isAccepted = urlLauncher.accepts(url);
    if (isAccepted) urlLauncher.opened.push(url);
    return isAccepted;
  },
  reset() {
    urlLauncher.accepts = acceptAll;
    urlLauncher.opened = [];
  },
};
