import { needsNoCase } from '../basket.ts';
import { freeDeliveryFrom } from '../basket_totals.ts';
import type { CustomerState } from '../customer_state.ts';

interface ContentObject {
  id: number;
  name: string;
  contentPath?: string;
  labelText?: string;
  /** "s" is a text and stands in `labelText`, "p" an item and stands in `object`. */
  objectType: 's' | 'p';
  object?: object;
}

interface ContentPage {
  /** The asked path, unless the editors let another template answer. */
  templateName?: string;
  objects: ContentObject[];
}

type PageFor = (customer: CustomerState) => ContentPage;

const specialDelivery = 'cart/promo/special-delivery/special-delivery';

/** The pages that the shop's editors keep, by their path. */
export const contentPages: Record<string, PageFor> = {
  'content/mobile-app/app-privacy.html': () =>
    texts({
      minimumVersion: '1.0.0',
      updateMessage:
        'A new version of the app is ready, with quicker checkout and clearer tasting notes.',
      warnOnly: 'true',
    }),

  'tagmanager/new_existing/heap-new.html': ({ hasOrdered }) => ({
    templateName: `tagmanager/new_existing/heap-${hasOrdered ? 'existing' : 'new'}.html`,
    objects: [],
  }),

  'mobile-app-basket-message-rule.html': () =>
    texts({
      topMessage: 'If you don’t like a wine, you don’t pay for it. That’s our promise.',
      topMessageDelivery: `Delivery is free on orders of £${freeDeliveryFrom} or more.`,
      disableCheckout: 'false',
    }),

  'mobile-app-basket-upsell-shelf-rules.html': () => ({
    objects: [{ id: 1, name: 'shelf', contentPath: 'recommendations', objectType: 's' }],
  }),

  [`${specialDelivery}-later-delivery-msg-blank.html`]: ({ basket }) => {
    const delivered = basket.items().filter((item) => !needsNoCase(item));
    const special = delivered.filter((item) => item.specialDelivery).length;
    if (special === 0) return { objects: [] };
    return special === delivered.length
      ? {
          templateName: `${specialDelivery}-msg.html`,
          ...texts({
            deliveryDateBanner:
              'Order by #specialDeliveryCutoff and it’s with you on #specialDeliveryDay.',
          }),
        }
      : {
          templateName: `${specialDelivery}-later-delivery-msg.html`,
          ...texts({
            laterDeliveryBasketBanner:
              'Part of your basket travels on its own and arrives on #specialDeliveryDate.',
          }),
        };
  },

  [`${specialDelivery}-free-bottle-msg-blank.html`]: ({ basket }) =>
    basket.lines.some((line) => line.freeBottleId) && basket.items().some((i) => i.specialDelivery)
      ? {
          templateName: `${specialDelivery}-free-bottle-msg.html`,
          ...texts({
            freeBottleBasketBanner: 'Your free bottle comes with the rest of your wine.',
          }),
        }
      : { objects: [] },
};

function texts(values: Record<string, string>): ContentPage {
  return {
    objects: Object.entries(values).map(([name, labelText], index) => ({
      id: index + 1,
      name,
      labelText,
      objectType: 's',
    })),
  };
}
