import { caseContents, caseRecord, productRecord } from '../shop/records/product_record.ts';
import { makerRecord } from '../shop/records/maker_record.ts';
import { productDetail } from '../shop/records/product_detail.ts';
import { preOrderPrice } from '../shop/basket_totals.ts';
import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import { assortmentPageSize, assortments } from '../shop/seed/assortments.ts';
import type { WineCase } from '../shop/seed/item.ts';
import { favouritesLimit } from '../shop/seed/opinions.ts';

const productsPerCall = 10;

export const catalogueRoutes = [
  route('GET', 'wines/assortment', ({ query, shop, customer }) => {
    const name = query.get('assortmentName') ?? '';
    const shelf = Object.hasOwn(assortments, name) ? assortments[name] : undefined;
    const items = shop.longShelf ?? shelf?.(shop.catalogue.items, customer) ?? [];
    const pageSize = shop.longShelf?.length ?? assortmentPageSize;
    const start = Number(query.get('page')) * pageSize;
    const page = items.slice(start, start + pageSize);
    if (page.length === 0) return refused(404, 'There is nothing on this shelf.');
    return ok({
      products: page.map((item) => productRecord(item, customer)),
      moreToLoad: items.length > start + pageSize,
    });
  }),

  route('GET', 'wines/{url}', ({ params, shop, customer }) =>
    ok(productDetail(shop.catalogue.itemAt(params.url), customer, shop.catalogue)),
  ),

  route('POST', 'wines/{url}/favourite', ({ params, query, shop, customer }) => {
    const { urlString } = shop.catalogue.itemAt(params.url);
    const favourite = query.get('addToFavourites') === 'true';
    const others = [...customer.opinions].filter(
      ([url, opinion]) => opinion.favourite && url !== urlString,
    );
    if (favourite && others.length >= favouritesLimit) {
      return refused(405, 'Your list of favourites is full.');
    }
    customer.opinions.set(urlString, { ...customer.opinions.get(urlString), favourite });
    return ok();
  }),

  route('POST', 'wines/{url}/wishlist', ({ params, query, shop, customer }) => {
    const { urlString } = shop.catalogue.itemAt(params.url);
    const wishlist = query.get('addToWishlist') === 'true';
    customer.opinions.set(urlString, { ...customer.opinions.get(urlString), wishlist });
    return ok();
  }),

  route('GET', 'v1/products', ({ query, shop, customer }) =>
    ok({
      products: query
        .getAll('productIds')
        .slice(0, productsPerCall)
        .map((id) => shop.catalogue.byId(Number(id)))
        .map((item) => item && productRecord(item, customer)),
    }),
  ),

  route('GET', 'v1/cases/{url}', ({ params, shop, customer }) => {
    const item = shop.catalogue.itemAt(params.url);
    if (item.productType !== 'case') return refused(404, 'There is no such case.');
    return ok({
      product: caseRecord(item, customer),
      caseContents: caseContents(item, customer),
    });
  }),

  route('GET', 'preorders', ({ shop, customer }) =>
    ok({
      // Pre-orders are for members only.
      preorders: (customer.details.sorvin ? shop.catalogue.items : [])
        .filter((item): item is WineCase => item.productType === 'case' && item.preOrder === true)
        .map((item) => caseRecord(item, customer)),
      preorderPrice: String(preOrderPrice),
    }),
  ),

  route('GET', 'winemaker/{url}', ({ params, query, shop, customer }) => {
    const maker = shop.catalogue.makerAt(params.url);
    if (!maker) return refused(404, 'There is no such winemaker.');
    const withProducts = query.get('loadProducts') === 'true';
    return ok({
      maker: makerRecord(maker, withProducts, customer, shop.catalogue, shop.longShelf),
    });
  }),
];
