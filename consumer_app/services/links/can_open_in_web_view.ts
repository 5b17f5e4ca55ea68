import { urlLauncher } from '../../platform/url_launcher';
import { tryDecode } from '../../shared/link';

const isPage = (url: string) => /^(https?:\/\/|about:)/i.test(url);
/** True for URLs that contain code or content themselves, or lead to data on the device. */
const isContent = (url: string) => /^(javascript|data|file|content|blob):/i.test(url);
/** Links into this app, and the redirect after a login with Facebook. */
const isForThisApp = (url: string) => /^(tavirwines|fb\d+):/i.test(url);

/**
 * Returns true if a web page in the app may open this URL in its web view. Opens links for other apps, such as a phone
 * number, in those apps instead. Ignores links into this app, so that web pages can't control it.
 */
export function canOpenInWebView(url: string, isEmbedded = false): boolean {
  if (isPage(url)) return true;
  // Allow content URLs only in frames, which web pages can fill with their own content.
  if (isContent(url)) return isEmbedded;
  void openOtherApp(url);
  return false;
}

async function openOtherApp(url: string): Promise<void> {
  for (const target of targetsOf(url)) {
    if (isContent(target) || isForThisApp(target)) continue;
    if (await urlLauncher.open(target)) return;
  }
}

/**
 * Returns the URLs to try for a link, one after another. Web pages link to Android apps with "intent:" URLs, which only
 * browsers understand. These can contain the app's own URL, and a fallback page for phones without the app.
 */
function targetsOf(url: string): string[] {
  const [, rest, settings = ''] = /^intent:(.*)#Intent;(.*)$/is.exec(url) ?? [];
  if (rest === undefined) return [url];
  const valueOf = (name: string) =>
    settings
      .split(';')
      .find((setting) => setting.startsWith(`${name}=`))
      ?.slice(name.length + 1);
  const scheme = valueOf('scheme');
  const fallback = valueOf('S.browser_fallback_url');
  return [
    ...(scheme ? [`${scheme}:${rest}`] : []),
    ...(fallback ? [tryDecode(fallback)].filter(isPage) : []),
  ];
}
