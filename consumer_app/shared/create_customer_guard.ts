import { singleton } from './singletons';

/**
 * Returns an object that stands for the signed-in customer. It is replaced when they sign out or another customer signs
 * in, but not when the session expires.
 */
const currentCustomer = singleton('customer', () => ({}));

/**
 * Detects that the customer has signed out, or another one has signed in, while a request was in flight. Call this
 * before the request, and the returned function after it. If the function returns false, drop the response.
 */
export function createCustomerGuard(): () => boolean {
  const customer = currentCustomer();
  return () => customer === currentCustomer();
}
