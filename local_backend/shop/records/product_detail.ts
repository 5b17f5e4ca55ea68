import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import type { Item, Product } from '../seed/item.ts';
import { daysFromNow } from './dates.ts';
import { priceHistory, vintageRatings } from './price_history.ts';
import { productRecord } from './product_record.ts';

/**
 * Returns the details of a product, with the customer's rating. Also works for cases, but their page uses `caseRecord`.
 */
export function productDetail(item: Item, customer: CustomerState, catalogue: Catalogue) {
  const opinion = customer.opinions.get(item.urlString);
  return {
    product: {
      ...productRecord(item, customer),
      ...(item.productType === 'case' ? {} : detailKeys(item, customer, catalogue)),
    },
    customerRating: opinion && { urlString: item.urlString, name: item.name, ...opinion },
    competitorProducts: item.productType === 'case' ? [] : competitorProducts(item),
  };
}

function detailKeys(product: Product, customer: CustomerState, catalogue: Catalogue) {
  const [alternateProduct, alternateProductTwo] = (product.alternates ?? []).map(
    ({ urlString, reason }) => {
      const other = catalogue.byUrl(urlString);
      return other && { displayReason: reason, product: productRecord(other, customer) };
    },
  );
  return {
    alternateProduct,
    alternateProductTwo,
    productPriceRatingBreakdown: vintageRatings(product),
    currentProductPricesHistory: priceHistory(product),
  };
}

function competitorProducts({ id, name, vintage, winemakerName, competitors = [] }: Product) {
  return competitors.map(({ retailer, price, isActive }, index) => ({
    id: id * 10 + index,
    wineryName: winemakerName,
    wineName: name,
    vintage,
    retailer,
    retailerLocation: 'United Kingdom',
    statusCode: isActive ? 'A' : 'X',
    competitorPrices: [
      { id: id * 100 + index, price, statusCode: 'A', effectiveDate: daysFromNow(-20 - index) },
    ],
  }));
}
