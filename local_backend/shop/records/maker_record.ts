import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import { type Item, dummyProductUrl, type Product } from '../seed/item.ts';
import type { Producer } from '../seed/makers/all_makers.ts';
import { seededNumber } from '../seed/words.ts';
import { productRecord } from './product_record.ts';

export function makerRecord(
  maker: Producer,
  withProducts: boolean,
  customer: CustomerState,
  { items }: Catalogue,
  longShelf?: Item[],
) {
  const products = (longShelf ?? items).filter(
    (item): item is Product =>
      item.productType !== 'case' &&
      (item.winemakerUrl === maker.urlString || longShelf !== undefined) &&
      item.urlString !== dummyProductUrl &&
      item.stockLevel > 0,
  );
  const [firstName = '', ...lastNames] = maker.name.split(' ');
  const isFollowed = customer.followed.has(`winemaker/${maker.urlString}`);
  return {
    urlString: maker.urlString,
    firstName,
    lastName: lastNames.join(' '),
    country: maker.country,
    type: 'Winemaker',
    description: `<p>${maker.land}</p>`,
    producerStory:
      maker.story && `${maker.name}&#39;s Story\n\n"${maker.story} ${maker.land} ${maker.cellar}"`,
    videoUrl: maker.film,
    wineStyles: products.map(({ wineStyle }) => wineStyle ?? 'Other').join(', '),
    followers: 180 + seededNumber(maker.name, 9000) + Number(isFollowed),
    iFollowThisMaker: isFollowed,
    numberOfRatings: products.reduce((sum, product) => sum + product.numberOfRatings, 0),
    activeWinesCount: products.length,
    activeProducts: withProducts ? products.map((each) => productRecord(each, customer)) : null,
  };
}
