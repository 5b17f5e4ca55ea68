import type { CustomerState } from '../customer_state.ts';
import type { PlacedOrder } from '../placed_order.ts';
import { productRecord } from '../records/product_record.ts';
import { subscriptionProduct } from '../records/subscription_product.ts';
import type { Item } from '../seed/item.ts';
import { offerCalled } from '../subscriptions/offers.ts';
import { textPage } from './content_page.ts';
import type { ContentPage, ContentPages } from './content_page.ts';

interface Club {
  page: string;
  /** The club's subscription code, as in `subscriptions/offers.ts`. */
  code: string;
}

const club = (page: string, code: string): Club => ({ page: `${page}/app.html`, code });
const confirmation = 'content/confirmation/subscriptions';
const orderConfirmation = 'content/order-confirmation/subscriptions';

/** The club that the shop advertises after an order, by the `urlString` of an item in the order. */
const clubs: Record<string, Club> = {
  'case-mixed': club(`${confirmation}/vantrel`, 'VANTREL'),
  'case-special-delivery': {
    page: 'order-confirmation/subscription/quorrin/uk/blank.html',
    code: 'QUORRIN',
  },
  'wine-fine': { page: 'content/confirmation/vellara/velk-sorvin-repeat.html', code: 'VELLARA' },
  'case-reds': club(`${confirmation}/quillane`, 'ORVANE'),
  'case-free-bottle': club(`${confirmation}/telmira`, 'TELMIRA'),
  '12-bottle-brasko': club(`${confirmation}/brasko`, 'BRASKO'),
  'fenward-club-case': club(`${confirmation}/fenward`, 'FENWARD'),
  'case-whites': club(`${orderConfirmation}/galveros`, 'GALVERO'),
  'case-free-and-special-delivery': club(`${orderConfirmation}/pellidun`, 'PELLIDUN'),
  'case-free-delivery': club(`${orderConfirmation}/corlise`, 'CORLISE'),
};

const offersOfItem: Record<string, ContentPage> = {
  'wine-allergens': textPage({ upsellSubscriptionCode: 'WINE_CELLARO' }),
  'wine-competitors': textPage({ paymentAmount0: '60', paymentAmount1: '80' }),
};

/**
 * After an order with one of these wines, the shop offers to reserve its next vintages. The second wine can only be
 * reserved by the dozen.
 */
const reservableWines = [
  'wine-reservable',
  'teresa-lamarosa-casa-do-milho-old-vines-loureiro-2022',
];

/**
 * Returns the offer to show after an order. If several items in the order have an offer, returns that of the first one.
 */
export function offerAfter(
  { lines }: PlacedOrder,
  customer: CustomerState,
): ContentPage | undefined {
  for (const { item } of lines) {
    const { page } = clubs[item.urlString] ?? {};
    if (page !== undefined) return textPage({ redirectPath: page });
    const offer = offersOfItem[item.urlString];
    if (offer) return offer;
    if (reservableWines.includes(item.urlString)) return reservationOf(item, customer);
  }
  return undefined;
}

const reservationOf = (item: Item, customer: CustomerState): ContentPage => ({
  objects: [],
  data: {
    subscriptions: [
      {
        subscription: subscriptionProduct(item, customer.subscriptionsTo(item).length > 0),
        product: productRecord(item, customer),
      },
    ],
  },
});

/** The content page of each club. It names the product and the subscription that the app offers. */
export const clubPages: ContentPages = Object.fromEntries(
  Object.entries(clubs).map(([url, { page, code }]) => [
    page,
    ({ basket: { catalogue } }) => {
      const item = catalogue.byUrl(url)!;
      const { id, productFamilyId = item.productFamily.id } = offerCalled(code);
      return textPage({
        productIdentifier: String(productFamilyId),
        productName: item.name,
        subscriptionId: String(id),
      });
    },
  ]),
);
