import type { UrlLauncher } from './url_launcher';

const isWeb = (address: string) => /^https?:\/\/./i.test(address);
const isForOtherApp = (address: string) => /^(mailto|tel|sms):/i.test(address);

export const urlLauncher: UrlLauncher = {
  async canOpen(address) {
    return isWeb(address) || isForOtherApp(address);
  },
  async open(address) {
    if (isWeb(address)) {
      const opened = window.open(address, '_blank');
      // With 'noopener', `window.open` always returns null, even if the browser hasn't blocked the window.
      if (opened) opened.opener = null;
      return opened !== null;
    }
    if (isForOtherApp(address)) window.location.href = address;
    return isForOtherApp(address);
  },
};
