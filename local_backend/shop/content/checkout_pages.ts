import { lacksSome, messageGroups } from '../messages.ts';
import { textPage } from './content_page.ts';
import type { ContentPages } from './content_page.ts';
import { clubPages, offerAfter } from './order_offers.ts';
import { proposalFor } from './proposals.ts';

/** Content pages for the checkout, and for the page after an order. */
export const checkoutPages: ContentPages = {
  'mobile-app-delivery-range-override.html': () =>
    textPage({
      fallbackShippingExpectation: 'Your wine arrives within five working days.',
      Highland: 'Your wine arrives with the weekly van.',
      topMessage: 'Order by 5pm, and we pack it tonight.',
    }),

  'cart/checkout/upsell-content.html': proposalFor,

  'order-confirmation/signup-case-mgm-invite.html': (customer, _, order) => {
    const offer = order && offerAfter(order, customer);
    if (offer) return offer;
    return Object.values(messageGroups).some((group) => lacksSome(customer, group))
      ? textPage({ commsPrefOptIn: 'true' })
      : { objects: [] };
  },
  ...clubPages,

  'order-confirmation/order-conf-free-samples-cp.html': (customer) =>
    lacksSome(customer, messageGroups.freeSamples) ? { objects: [] } : undefined,
  'order-confirmation/order-conf-offers-cp.html': (customer) =>
    lacksSome(customer, messageGroups.offers) ? { objects: [] } : undefined,
  'order-confirmation/order-conf-community-news-cp.html': (customer) =>
    lacksSome(customer, messageGroups.communityNews) ? { objects: [] } : undefined,
};
