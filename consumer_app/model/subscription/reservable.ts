import type { Product } from '../product/product';

type Reservable = Pick<Product, 'mobileSubscriptionProducts'>;

/** How many of a product can be put aside at a time. Of most products none can. */
export const quantitiesToReserve = ({ mobileSubscriptionProducts }: Reservable): number[] =>
  mobileSubscriptionProducts?.[0]?.numberOfProducts?.flatMap(({ quantity }) => quantity ?? []) ??
  [];

const usualBottles = 6;

/** What is put aside where the customer has no choice. */
export function usualQuantity(product: Reservable): number {
  const quantities = quantitiesToReserve(product);
  return quantities.includes(usualBottles) ? usualBottles : (quantities[0] ?? usualBottles);
}

/** What a sign-up has to name to have this product put aside. */
export const offerToReserve = ({ id: productId, mobileSubscriptionProducts = [] }: Product) => ({
  productId,
  ...(mobileSubscriptionProducts[0] && { subscriptionProduct: mobileSubscriptionProducts[0] }),
});
