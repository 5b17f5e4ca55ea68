/**
 * Where the preferences keep an order and sign-ups of which the customer has not heard yet. The start looks there
 * before it loads what deals with them.
 */
export const pendingKeys = {
  order: (customerId = 0) => `pendingOrder_${customerId}`,
  signups: (customerId = 0) => `pendingSignups_${customerId}`,
};
