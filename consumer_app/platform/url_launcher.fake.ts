import type { UrlLauncher } from './url_launcher';

interface UrlLauncherFake extends UrlLauncher {
  /** True for the URLs that an app on the device can open. */
  accepts: (address: string) => boolean;
  opened: string[];
  reset(): void;
}

const everything = () => true;

export const urlLauncher: UrlLauncherFake = {
  accepts: everything,
  opened: [],
  async canOpen(address) {
    return urlLauncher.accepts(address);
  },
  async open(address) {
    const isAccepted = urlLauncher.accepts(address);
    if (isAccepted) urlLauncher.opened.push(address);
    return isAccepted;
  },
  reset() {
    urlLauncher.accepts = everything;
    urlLauncher.opened = [];
  },
};
