import { readLink, toWebUrl } from '../../shared/link';
import { hasPathTraversal } from '../../shared/url';
import { isOwnUrl, toSecureUrl } from '../auth/environments';

export interface WebPageLink {
  readonly address: string;
  /** The page that it was followed from, if there is one. */
  readonly from?: string | undefined;
}

/** What the app does about a link in a web page. */
export type LinkAction =
  | { readonly does: 'load' }
  | { readonly does: 'load instead'; readonly address: string }
  | { readonly does: 'add'; readonly productId: number; readonly redirectToCheckout: boolean }
  | { readonly does: 'nothing' };

const load: LinkAction = { does: 'load' };

/**
 * Decides about each link of a web page, for every kind of view. Only the retailer's own pages can put
 * something into the basket, or send the customer on.
 */
export function linkActionFor({ address, from }: WebPageLink): LinkAction {
  const secure = toSecureUrl(address);
  if (secure !== address) return { does: 'load instead', address: secure };
  const isOwn = isOwnUrl(address) && (from === undefined || isOwnUrl(from));
  const link = isOwn ? readLink(address) : undefined;
  if (!link) return load;

  // As the website reads it: a letter can also be written as "%72".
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

/** Whether a link to one of the retailer's pages, which anybody can write, leads to that page and no further. */
export const isPlainPage = (address: string): boolean =>
  isOwnUrl(address) && !hasPathTraversal(address) && linkActionFor({ address }).does === 'load';

const isPath = (text: string) => /^\/(?!\/)/.test(text);
const originOf = (address: string) => /^[a-z]+:\/\/[^/?#]*/i.exec(address)?.[0] ?? '';
