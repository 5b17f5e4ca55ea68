import { readLink, toWebUrl } from '../../shared/link';
import { hasPathTraversal } from '../../shared/url';
import { isOwnUrl, toSecureUrl } from '../auth/environments';

export interface WebPageLink {
  readonly address: string;
  /** The URL of the page with the link, if there is one. */
  readonly from?: string | undefined;
}

/** How the app handles a link on a web page. */
export type LinkAction =
  | { readonly does: 'load' }
  | { readonly does: 'load instead'; readonly address: string }
  | { readonly does: 'add'; readonly productId: number; readonly redirectToCheckout: boolean }
  | { readonly does: 'nothing' };

const load: LinkAction = { does: 'load' };

/**
 * Decides how to handle a link on a web page, in every kind of view. Only links from the retailer's own pages can add
 * to the basket or redirect.
 */
export function linkActionFor({ address, from }: WebPageLink): LinkAction {
  const secure = toSecureUrl(address);
  if (secure !== address) return { does: 'load instead', address: secure };
  const isOwn = isOwnUrl(address) && (from === undefined || isOwnUrl(from));
  const link = isOwn ? readLink(address) : undefined;
  if (!link) return load;

  // Parse the path as the website does: letters can be encoded, such as "%72".
  const path = link.segments.join('/').toLowerCase();
  const target = link.query.path;
  if (path.includes('mobile/contentredirect.htm') && target !== undefined) {
    const other = toWebUrl(isPath(target) ? `${originOf(address)}${target}` : target);
    return other === undefined
      ? { does: 'nothing' }
      : { does: 'load instead', address: toSecureUrl(other) };
  }
  const [, , product = ''] = link.segments;
  if (!/mobileapp.*addtobasket/.test(path) || !/^\d+$/.test(product)) return load;
  const redirectToCheckout = path.includes('addtobasketcheckout');
  return { does: 'add', productId: Number(product), redirectToCheckout };
}

/** True if a link to the retailer's website only opens a page. Other links redirect or add to the basket. */
export const isPlainPage = (address: string): boolean =>
  isOwnUrl(address) && !hasPathTraversal(address) && linkActionFor({ address }).does === 'load';

const isPath = (text: string) => /^\/(?!\/)/.test(text);
const originOf = (address: string) => /^[a-z]+:\/\/[^/?#]*/i.exec(address)?.[0] ?? '';
