import { fans } from './fans.ts';
import { rowsOf } from './words.ts';

interface SeedContact {
  name?: string;
  phones: string[];
  emails: string[];
}

const emailOf = (firstName: string, lastName: string) =>
  `${firstName}.${lastName}@example.com`.toLowerCase();

const phoneOf = (index: number) => `07700 9${String(10_000 + index * 37).slice(-5)}`;

const [strangers = [], withoutEmail = []] = rowsOf(`
  Abena Mensah | Alasdair Crewe | Beatrix Lowell | Callum Ferris | Delphine Marchetti | Edmund Thackeray | Farida Aziz | Gwendolen Price | Hector Salgado | Imogen Tate | Jocelyn Ware | Kofi Asante | Leonora Finch | Marcus Oyelaran | Nerys Pugh | Octavia Bright | Percival Stone | Rosalind Keane | Silas Underhill | Theodora Vane | Ursula Whitlock | Vikram Sethi | Winifred Yates | Zachary Moor | Alexandrina Featherstonehaugh-Cholmondeley | Bronwen Ilett | Dorothea Vickers | Fergus Lomax | Ingrid Solheim | Maxwell Orde | Phoebe Carrington | Rufus Adeyemi | Tilda Norquay
  Aunt Dot | Boiler man | Corner Garage | Dr Llewellyn | Fish & Chips | Grandad | Piano teacher | Plumber (the good one) | Vet
`);

const fansInAddressBook = fans.filter((_, index) => index % 7 === 0);

/**
 * The contacts that the app shows in browsers, which can't read the device's address book. Some contacts are customers
 * of the shop, and some have no email address.
 */
export const exampleContacts: readonly SeedContact[] = [
  // The first three contacts are two customers whom the demo customer follows, and the demo customer herself.
  { name: 'Margaret Pell', phones: [phoneOf(1)], emails: ['margaret.pell@example.com'] },
  { name: 'Ollie (work)', phones: [], emails: ['oliver.brandt@example.com'] },
  { name: 'Me', phones: [phoneOf(2)], emails: ['emma.harding@example.com'] },
  // The next two contacts are customers: the first has a private profile, the second has no name.
  { name: 'Hannah B', phones: [phoneOf(3)], emails: ['hannah.birch@example.com'] },
  { name: 'Lee?', phones: [], emails: ['import66002@example.com'] },
  // The demo customer has already invited this contact.
  { name: 'Barnaby Quill', phones: [phoneOf(4)], emails: ['barnaby.quill@post.test'] },
  {
    name: 'Cressida Dunmore',
    phones: [phoneOf(5), phoneOf(6)],
    emails: ['cressida@post.test', 'c.dunmore@work.test', 'cressy@old.test'],
  },
  { phones: [phoneOf(7)], emails: ['nobody.knows@post.test'] },
  { phones: ['+44 20 7946 0018'], emails: [] },
  ...fansInAddressBook.map(({ firstName, lastName }, index) => ({
    name: `${firstName} ${lastName}`,
    phones: index % 3 === 0 ? [] : [phoneOf(20 + index)],
    emails: [emailOf(firstName, lastName)],
  })),
  ...strangers.map((name, index) => ({
    name,
    phones: index % 4 === 0 ? [] : [phoneOf(80 + index)],
    emails: [`${name.replaceAll(' ', '.').toLowerCase()}@post.test`],
  })),
  ...withoutEmail.map((name, index) => ({ name, phones: [phoneOf(120 + index)], emails: [] })),
].toSorted(
  (one: SeedContact, other: SeedContact) =>
    Number(!one.name) - Number(!other.name) || (one.name ?? '').localeCompare(other.name ?? ''),
);

/** Email addresses that the demo customer has already invited. */
export const invitedBefore = ['barnaby.quill@post.test'];
