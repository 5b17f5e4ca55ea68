import type { PhoneContact } from '../platform/address_book';

/** A contact in the device's address book who has a phone number. */
export class ContactToInvite {
  readonly name: string;
  readonly phone: string;
  readonly initials: string;
  /** The text in which `matches` searches: the name, phone number and first email address, in lower case. */
  private readonly searchableText: string;

  /** `id` is the contact's index in the list of contacts, since several contacts can have the same name and number. */
  constructor(
    readonly id: number,
    { emails, name = '', phones }: PhoneContact,
  ) {
    this.phone = phones[0] ?? '';
    // Android uses the phone number as the name of contacts without a name. Leave their name empty.
    this.name = name === this.phone ? '' : name;
    this.initials = initialsOf(name);
    // Separate the texts by line breaks. Searches contain none, so they can't match the end of one text and the start
    // of the next.
    this.searchableText = [name, this.phone, emails[0] ?? ''].join('\n').toLowerCase();
  }

  /** True if the name, phone number or first email address contains `query`, which must be in lower case. */
  matches(query: string): boolean {
    return this.searchableText.includes(query);
  }
}

function initialsOf(name: string): string {
  const words = name.split(/\s+/).filter((word) => /^\p{L}/u.test(word));
  const initial = ([letter = '']: string) => letter.toUpperCase();
  return words.length > 1 ? initial(words[0]!) + initial(words.at(-1)!) : initial(words[0] ?? '');
}
