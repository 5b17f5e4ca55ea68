import type { UrlLauncher } from './url_launcher';

const isWeb = (url: string) => /^https?:\/\/./i.test(url);
const isForOtherApp = (url: string) => /^(mailto|tel|sms):/i.test(url);

export const urlLauncher: UrlLauncher = {
  async canOpen(url) {
    return isWeb(url) || isForOtherApp(url);
  },
  async open(url) {
    if (isWeb(url)) {
      const opened = window.open(url, '_blank');
      // Remove the opener here, not with the option 'noopener': `window.open` would then always return null, as if the
      // browser had blocked the window.
      if (opened) opened.opener = null;
      return opened !== null;
    }
    if (isForOtherApp(url)) window.location.href = url;
    return isForOtherApp(url);
  },
};
