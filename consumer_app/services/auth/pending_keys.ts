/**
 * The preference keys of an order and of sign-ups whose result the customer has not seen yet. The app checks them at
 * launch. They have a file of their own, so that the launch doesn't load the code that handles them.
 */
export const pendingKeys = {
  order: (customerId = 0) => `pendingOrder_${customerId}`,
  signups: (customerId = 0) => `pendingSignups_${customerId}`,
};
