import { urlLauncher } from '../../platform/url_launcher';
import { decoded } from '../../shared/link';

const isPage = (address: string) => /^(https?:\/\/|about:)/i.test(address);
/** URLs that a browser would run as code, or read from the device. */
const isContent = (address: string) => /^(javascript|data|file|content|blob):/i.test(address);
/** Links into this app, and the redirect after a login with Facebook. */
const isForThisApp = (address: string) => /^(tavirwines|fb\d+):/i.test(address);

/**
 * True if a web view may load the URL of a link on its page. Opens links for other apps, such as a phone number or a
 * banking app, on the device instead. Blocks links into this app, so that web pages can't control it.
 */
export function canOpenInWebView(address: string, isEmbedded = false): boolean {
  if (isPage(address)) return true;
  // Frames may show content that their page has generated.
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
 * Android pages link to apps by "intent:" URLs, which only browsers understand. Returns the link for the app, and the
 * fallback page for phones without that app.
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
