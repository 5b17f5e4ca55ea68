import {
  Contact,
  ContactField,
  ContactsSortOrder,
  getPermissionsAsync,
  requestPermissionsAsync,
} from 'expo-contacts';

export interface PhoneContact {
  readonly name?: string | undefined;
  readonly phones: readonly string[];
  readonly emails: readonly string[];
}

/** The contacts on the customer's device. */
export interface AddressBook {
  /**
   * Returns true if the app may read the contacts. With `mayPrompt`, prompts for permission if necessary, unless the
   * customer has refused for good.
   */
  isAllowed(options: { mayPrompt: boolean }): Promise<boolean>;
  /** Returns the contacts that the app may read, sorted by given name. */
  read(): Promise<readonly PhoneContact[]>;
}

const fields = [ContactField.FULL_NAME, ContactField.EMAILS, ContactField.PHONES] as const;

const nonBlank = (texts: readonly (string | null | undefined)[]) =>
  texts.map((text) => text?.trim() ?? '').filter((text) => text !== '');

export const addressBook: AddressBook = {
  async isAllowed({ mayPrompt }) {
    const { granted, canAskAgain } = await getPermissionsAsync();
    if (granted || !canAskAgain || !mayPrompt) return granted;
    return (await requestPermissionsAsync()).granted;
  },
  async read() {
    const contacts = await Contact.getAllDetails(fields, {
      sortOrder: ContactsSortOrder.GivenName,
    });
    return contacts.map(({ fullName, emails, phones }) => ({
      name: nonBlank([fullName])[0],
      emails: nonBlank((emails ?? []).map(({ address }) => address)),
      phones: nonBlank((phones ?? []).map(({ number }) => number)),
    }));
  },
};
