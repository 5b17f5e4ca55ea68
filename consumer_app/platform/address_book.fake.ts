import type { AddressBook, PhoneContact } from './address_book';

interface AddressBookFake extends AddressBook {
  /** The customer's answer to the permission prompt. A pending promise keeps the prompt open. */
  access: boolean | Promise<boolean>;
  contacts: readonly PhoneContact[];
  /** The number of permission prompts that the customer has refused. */
  questions: number;
  reset(): void;
}

export const addressBook: AddressBookFake = {
  access: true,
  contacts: [],
  questions: 0,
  async isAllowed({ mayAsk }) {
    const isAllowed = await addressBook.access;
    if (!isAllowed && mayAsk) addressBook.questions += 1;
    return isAllowed;
  },
  async read() {
    if (!(await addressBook.access)) throw new Error('The contacts may not be read');
    return addressBook.contacts;
  },
  reset() {
    addressBook.access = true;
    addressBook.contacts = [];
    addressBook.questions = 0;
  },
};
