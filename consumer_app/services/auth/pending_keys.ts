/**
 * The preference keys under which the app stores an order and sign-ups until the customer has seen their results. Kept
 * in a separate file: the launch checks these keys, but doesn't need the code for orders and sign-ups.
 */
export const pendingKeys = {
  order: (customerId = 0) => `pendingOrder_${customerId}`,
  signups: (customerId = 0) => `pendingSignups_${customerId}`,
};
