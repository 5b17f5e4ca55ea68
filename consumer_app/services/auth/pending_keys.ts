/**
 * The preference keys of orders and sign-ups whose outcome the customer hasn't seen yet. They have their own file, so
 * that the app can check them at launch without loading the code for orders and sign-ups.
 */
export const pendingKeys = {
  order: (customerId = 0) => `pendingOrder_${customerId}`,
  signups: (customerId = 0) => `pendingSignups_${customerId}`,
};
