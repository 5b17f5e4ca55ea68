import { singleton } from './singletons';

/**
 * Returns the same object until the customer signs out, or another one signs in. Stays the same if the session expires.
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
