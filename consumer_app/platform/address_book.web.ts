import { madeUpContacts } from '../../local_backend/shop/seed/address_book';
import type { AddressBook } from './address_book';

/** Browsers have none, so this one holds people whom the local back end knows, and others. */
export const addressBook: AddressBook = {
  isAllowed: async () => true,
  read: async () => madeUpContacts,
};
