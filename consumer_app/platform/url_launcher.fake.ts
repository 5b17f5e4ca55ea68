import type { UrlLauncher } from './url_launcher';

interface UrlLauncherFake extends UrlLauncher {
  /** Which addresses some app on the device opens. */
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
