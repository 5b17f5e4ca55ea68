import type { AddressBook, PhoneContact } from './address_book';

interface AddressBookFake extends AddressBook {
  /** True if the customer gives the app access to the contacts. A pending promise keeps the permission prompt open. */
  access: boolean | Promise<boolean>;
  contacts: readonly PhoneContact[];
  /** How often the customer has refused the prompt for access to the contacts. */
  refusals: number;
  reset(): void;
}

export const addressBook: AddressBookFake = {
  access: true,
  contacts: [],
  refusals: 0,
  async isAllowed({ mayPrompt }) {
    const isAllowed = await addressBook.access;
    if (!isAllowed && mayPrompt) addressBook.refusals += 1;
    return isAllowed;
  },
  async read() {
    if (!(await addressBook.access)) throw new Error('The contacts may not be read');
    return addressBook.contacts;
  },
  reset() {
    addressBook.access = true;
    addressBook.contacts = [];
    addressBook.refusals = 0;
  },
};
