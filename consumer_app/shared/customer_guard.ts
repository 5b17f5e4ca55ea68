import { singleton } from './singletons';

/**
 * Returns an object that stands for the signed-in customer. It is replaced when they sign out or another customer signs
 * in, but not when the session expires.
 */
const currentCustomer = singleton('customer', () => ({}));

/**
 * Detects that another customer has signed in while a request was in flight. Call this before the request. The returned
 * function returns false once the customer has signed out, or another one has signed in: then drop the response.
 */
export function createCustomerGuard(): () => boolean {
  const customer = currentCustomer();
  return () => customer === currentCustomer();
}
