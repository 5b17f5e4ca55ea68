import type { BackendResponse } from '../server/backend_response.ts';
import type { Call } from '../server/route.ts';
import type { Item } from '../shop/seed/item.ts';
import { escapeText } from '../shop/pictures/svg.ts';
import { fullNameOf } from '../shop/records/wall_post_record.ts';
import type { Shop } from '../shop/shop.ts';
import { sections, webPage } from './layout.ts';
import { textPages } from './texts.ts';

const onOffer = ['marisol-vega-garnacha-2023', 'case-mixed', 'wine-sold-out'];

/** Returns the website's page for a path. The app shows many of these pages in a web view. */
export function visitWebsite(
  { query }: Call,
  segments: readonly string[],
  shop: Shop,
): BackendResponse {
  const path = segments.join('/').replace(/^index\.html$/, '');
  const text = Object.hasOwn(textPages, path) ? textPages[path] : undefined;
  if (text) return webPage(...text);

  switch (path) {
    case 'offers':
      return webPage('This week’s offers', offers(shop));
    case 'account/marketplacebids':
      return webPage('My bids', bidsOf(query.get('hashedId'), shop));
    case 'mobile/contentredirect.htm':
      return redirect(query.get('path'));
  }
  const [area, action, product] = segments;
  if (area === 'track' && action !== undefined) return webPage('Your parcel', parcel(action));
  if (area === 'invite') {
    const friend = shop.customers.find(({ details }) => details.urlString === action)?.details;
    const name = (friend && fullNameOf(friend)) || 'Your friend';
    if (friend)
      return webPage(
        `${name} has given you £80 to spend on wine`,
        '<p>Sign up in our app, and it is yours.</p>',
      );
  }
  const isItemLink = area === 'mobileapp' && /^addtobasket/.test(action ?? '');
  const item = isItemLink ? shop.catalogue.byId(Number(product)) : undefined;
  return item
    ? webPage(item.name, '<p>Please open this page in our app to put it into your basket.</p>')
    : webPage('Page not found', '<p>We looked in every barrel. This page is not there.</p>', 404);
}

const offers = ({ catalogue }: Shop) =>
  onOffer
    .flatMap((url) => catalogue.byUrl(url) ?? [])
    .map(
      ({ id, name, sorvinPrice }: Item) => `<div class="wine">
<p><b>${escapeText(name)}</b><br>£${sorvinPrice.toFixed(2)}</p>
<a class="button" href="/mobileapp/addtobasket/${id}">Add to basket</a>
<a href="/mobileapp/addtobasketcheckout/${id}">Buy now</a>
</div>`,
    )
    .join('');

const parcel = (number: string) =>
  `<p>Parcel ${escapeText(number)} is on the van. The driver is four stops away from you.</p>`;

/**
 * Returns a list of the customer's bids as HTML. Customers aren't signed in to the website, so the app identifies them
 * by `hashedId` in the URL.
 */
function bidsOf(hashedId: string | null, { customers }: Shop): string {
  const customer = customers.find(({ details }) => details.hashedId === hashedId);
  if (!customer) return '<p>Please sign in to see your bids.</p>';
  const { bids, details } = customer;
  return bids.length > 0
    ? sections(...bids.map((bid): [string, string] => [bid.productDescription, bid.status]))
    : `<p>${escapeText(details.firstName)}, you have not joined a group deal yet.</p>`;
}

function redirect(target: string | null): BackendResponse {
  if (target === null) return webPage('This way', '<p>The link does not say where to go.</p>');
  const isPage = /^(https?:\/)?\/[^/]/.test(target);
  if (!isPage) return webPage('This way', '<p>This link does not lead to a page.</p>', 400);
  return { status: 302, headers: { location: target }, body: '' };
}
