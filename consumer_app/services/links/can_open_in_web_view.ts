import { urlLauncher } from '../../platform/url_launcher';
import { decoded } from '../../shared/link';

const isPage = (address: string) => /^(https?:\/\/|about:)/i.test(address);
/** What a browser would run, or read from the device. */
const isContent = (address: string) => /^(javascript|data|file|content|blob):/i.test(address);
/** Links into this app, and the way back from a login with Facebook. */
const isForThisApp = (address: string) => /^(tavirwines|fb\d+):/i.test(address);

/**
 * Whether a web view may load what its page leads to. Links for other apps, such as a telephone number or
 * the app of a bank, are handed to the device instead. No page can steer this app.
 */
export function canOpenInWebView(address: string, isEmbedded = false): boolean {
  if (isPage(address)) return true;
  // Frames may hold what their page has made.
  if (isContent(address)) return isEmbedded;
  void openOtherApp(address);
  return false;
}

async function openOtherApp(address: string): Promise<void> {
  for (const target of targetsOf(address)) {
    if (isContent(target) || isForThisApp(target)) continue;
    if (await urlLauncher.open(target)) return;
  }
}

/**
 * Pages for Android name an app by an "intent:", which only browsers understand. It holds the link for the
 * app, and a page for those who don't have it.
 */
function targetsOf(address: string): string[] {
  const [, place, settings = ''] = /^intent:(.*)#Intent;(.*)$/is.exec(address) ?? [];
  if (place === undefined) return [address];
  const valueOf = (name: string) =>
    settings
      .split(';')
      .find((setting) => setting.startsWith(`${name}=`))
      ?.slice(name.length + 1);
  const scheme = valueOf('scheme');
  const fallback = valueOf('S.browser_fallback_url');
  return [
    ...(scheme ? [`${scheme}:${place}`] : []),
    ...(fallback ? [decoded(fallback)].filter(isPage) : []),
  ];
}
