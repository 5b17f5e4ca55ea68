import type { PhoneContact } from '../platform/address_book';

/** Somebody in the address book who has a telephone number. */
export class ContactToInvite {
  readonly name: string;
  readonly phone: string;
  readonly initials: string;
  /** What a search looks through, in small letters. */
  private readonly texts: string;

  /** Its place in the address book tells it from others of the same name and number. */
  constructor(
    readonly id: number,
    { emails, name = '', phones }: PhoneContact,
  ) {
    this.phone = phones[0] ?? '';
    // Android calls whoever has no name by their number.
    this.name = name === this.phone ? '' : name;
    this.initials = initialsOf(name);
    // No search holds a line break, so none finds the end of one text and the begin of the next.
    this.texts = [name, this.phone, emails[0] ?? ''].join('\n').toLowerCase();
  }

  /** For a search in small letters. */
  matches(query: string): boolean {
    return this.texts.includes(query);
  }
}

function initialsOf(name: string): string {
  const words = name.split(/\s+/).filter((word) => /^\p{L}/u.test(word));
  const first = ([letter = '']: string) => letter.toUpperCase();
  return words.length > 1 ? first(words[0]!) + first(words.at(-1)!) : first(words[0] ?? '');
}
