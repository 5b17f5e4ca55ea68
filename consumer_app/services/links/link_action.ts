import { parseLink, toWebUrl } from '../../shared/link';
import { hasPathTraversal } from '../../shared/url';
import { isOwnUrl, toSecureUrl } from '../auth/environments';

export interface WebPageLink {
  readonly url: string;
  /** The URL of the page that contains the link. `undefined` if the link was not tapped on a page. */
  readonly from?: string | undefined;
}

/** How the app handles a link on a web page. */
export type LinkAction =
  | { readonly type: 'load' }
  | { readonly type: 'load instead'; readonly url: string }
  | { readonly type: 'add'; readonly productId: number; readonly redirectToCheckout: boolean }
  | { readonly type: 'nothing' };

const load: LinkAction = { type: 'load' };

/**
 * Decides how to handle a link on a web page that the app shows. Links on other websites' pages are only loaded. They
 * can neither add a product to the basket, nor make the app resolve the shop's redirects.
 */
export function linkActionFor({ url, from }: WebPageLink): LinkAction {
  const secureUrl = toSecureUrl(url);
  if (secureUrl !== url) return { type: 'load instead', url: secureUrl };
  const isTrusted = isOwnUrl(url) && (from === undefined || isOwnUrl(from));
  const link = isTrusted ? parseLink(url) : undefined;
  if (!link) return load;

  // Compare the decoded path, as the website does: a link can contain encoded letters, such as "%72" for "r".
  const path = link.segments.join('/').toLowerCase();
  const target = link.query.path;
  if (path.includes('mobile/contentredirect.htm') && target !== undefined) {
    const redirectUrl = toWebUrl(isPath(target) ? `${originOf(url)}${target}` : target);
    return redirectUrl === undefined
      ? { type: 'nothing' }
      : { type: 'load instead', url: toSecureUrl(redirectUrl) };
  }
  const [, , productId = ''] = link.segments;
  if (!/mobileapp.*addtobasket/.test(path) || !/^\d+$/.test(productId)) return load;
  const redirectToCheckout = path.includes('addtobasketcheckout');
  return { type: 'add', productId: Number(productId), redirectToCheckout };
}

/** True if the link only opens a page of the retailer's website, and neither redirects nor adds to the basket. */
export const isPlainPage = (url: string): boolean =>
  isOwnUrl(url) && !hasPathTraversal(url) && linkActionFor({ url }).type === 'load';

const isPath = (text: string) => /^\/(?!\/)/.test(text);
const originOf = (url: string) => /^[a-z]+:\/\/[^/?#]*/i.exec(url)?.[0] ?? '';
