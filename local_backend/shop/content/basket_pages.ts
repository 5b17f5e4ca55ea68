import { needsNoCase } from '../basket.ts';
import { freeDeliveryFrom } from '../basket_totals.ts';
import { textPage } from './content_page.ts';
import type { ContentPages } from './content_page.ts';

const specialDelivery = 'cart/promo/special-delivery/special-delivery';

/**
 * The name of the shelf below a customer's basket, by the customer's `urlString`. Other customers have no such shelf.
 */
const upsellShelves: Record<string, string | undefined> = {
  'emma-harding': 'recommendations',
  'margaret-pell': 'bestOffers',
  'priya-nair': 'moreFromTavir',
};

export const basketPages: ContentPages = {
  'mobile-app-basket-message-rule.html': () =>
    textPage({
      topMessage: 'If you don’t like a wine, you don’t pay for it. That’s our promise.',
      topMessageDelivery: `Delivery is free on orders of £${freeDeliveryFrom} or more.`,
      disableCheckout: 'false',
    }),

  'mobile-app-basket-upsell-shelf-rules.html': ({ details }) => {
    const contentPath = upsellShelves[details.urlString];
    return {
      objects: contentPath ? [{ id: 1, name: 'shelf', contentPath, objectType: 's' }] : [],
    };
  },

  [`${specialDelivery}-later-delivery-msg-blank.html`]: ({ basket }) => {
    const delivered = basket.items().filter((item) => !needsNoCase(item));
    const specialCount = delivered.filter((item) => item.specialDelivery).length;
    if (specialCount === 0) return { objects: [] };
    return specialCount === delivered.length
      ? {
          templateName: `${specialDelivery}-msg.html`,
          ...textPage({
            deliveryDateBanner:
              'Order by #specialDeliveryCutoff and it’s with you on #specialDeliveryDay.',
          }),
        }
      : {
          templateName: `${specialDelivery}-later-delivery-msg.html`,
          ...textPage({
            laterDeliveryBasketBanner:
              'Part of your basket travels on its own and arrives on #specialDeliveryDate.',
          }),
        };
  },

  [`${specialDelivery}-free-bottle-msg-blank.html`]: ({ basket }) =>
    basket.lines.some((line) => line.freeBottleId) && basket.items().some((i) => i.specialDelivery)
      ? {
          templateName: `${specialDelivery}-free-bottle-msg.html`,
          ...textPage({
            freeBottleBasketBanner: 'Your free bottle comes with the rest of your wine.',
          }),
        }
      : { objects: [] },
};
