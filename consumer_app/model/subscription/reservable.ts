import type { Product } from '../product/product';

type Reservable = Pick<Product, 'mobileSubscriptionProducts'>;

/**
 * Returns the numbers of bottles that the customer can choose for a reservation. Returns an empty list if the product
 * can't be reserved.
 */
export const quantitiesToReserve = ({ mobileSubscriptionProducts }: Reservable): number[] =>
  mobileSubscriptionProducts?.[0]?.numberOfProducts?.flatMap(({ quantity }) => quantity ?? []) ??
  [];

const preferredQuantity = 6;

/** Returns the number of bottles that is selected at first: 6, or the first number if only others are on offer. */
export function initialQuantity(product: Reservable): number {
  const quantities = quantitiesToReserve(product);
  return quantities.includes(preferredQuantity)
    ? preferredQuantity
    : (quantities[0] ?? preferredQuantity);
}

/** Returns the values that identify this product in the request for a reservation. */
export const offerToReserve = ({ id: productId, mobileSubscriptionProducts = [] }: Product) => ({
  productId,
  ...(mobileSubscriptionProducts[0] && { subscriptionProduct: mobileSubscriptionProducts[0] }),
});
