import { exampleContacts } from '../../local_backend/shop/seed/address_book';
import type { AddressBook } from './address_book';

/** Browsers have no address book. Returns the example contacts of the local back end, some of whom are customers. */
export const addressBook: AddressBook = {
  isAllowed: async () => true,
  read: async () => exampleContacts,
};
