/**
 * The preference keys of an order and of sign-ups whose result the customer has not seen yet. The app checks these keys
 * at launch. They have their own file, so that the launch doesn't load the code for orders and sign-ups.
 */
export const pendingKeys = {
  order: (customerId = 0) => `pendingOrder_${customerId}`,
  signups: (customerId = 0) => `pendingSignups_${customerId}`,
};
