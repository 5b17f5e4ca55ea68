import { exampleContacts } from '../../local_backend/shop/seed/address_book';
import type { AddressBook } from './address_book';

/** Browsers have no address book. Returns example contacts, some of whom are customers of the local back end. */
export const addressBook: AddressBook = {
  isAllowed: async () => true,
  read: async () => exampleContacts,
};
