import type { Product } from '../product/product';

type Reservable = Pick<Product, 'mobileSubscriptionProducts'>;

/**
 * Returns the numbers of bottles that the customer can choose for a reservation. Returns an empty list if the product
 * can't be reserved.
 */
export const quantitiesToReserve = ({ mobileSubscriptionProducts }: Reservable): number[] =>
  mobileSubscriptionProducts?.[0]?.numberOfProducts?.flatMap(({ quantity }) => quantity ?? []) ??
  [];

const usualBottles = 6;

/** Returns the number of bottles that is selected at first: 6 if that is on offer, else the first number. */
export function usualQuantity(product: Reservable): number {
  const quantities = quantitiesToReserve(product);
  return quantities.includes(usualBottles) ? usualBottles : (quantities[0] ?? usualBottles);
}

/** Returns the values that identify this product in the request for a reservation. */
export const offerToReserve = ({ id: productId, mobileSubscriptionProducts = [] }: Product) => ({
  productId,
  ...(mobileSubscriptionProducts[0] && { subscriptionProduct: mobileSubscriptionProducts[0] }),
});
