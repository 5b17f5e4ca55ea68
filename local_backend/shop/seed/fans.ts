import { rowsOf, slugOf } from './words.ts';

export interface Person {
  urlString: string;
  firstName: string;
  lastName: string;
  status: string;
}

const [firstNames = [], lastNames = []] = rowsOf(`
  Agnes | Bilal | Cerys | Dougal | Esme | Faisal | Greta | Hamish | Iona | Jasper | Keziah | Lorcan | Maeve | Nikhil | Ottilie | Piers | Quinn | Rukhsana | Seamus | Tabitha | Ulrich | Verity | Wendell | Xanthe | Yolanda
  Abernethy | Blackwood-Fitzgerald | Cartwright | Dalrymple | Eastgate | Farooqi | Greenhalgh | Hollis | Ingram | Jessop | Kowalczyk | Lindqvist
`);

/** Many customers who like and write posts: one for each combination of a first and a last name. */
export const fans: Person[] = lastNames.flatMap((lastName) =>
  firstNames.map((firstName, index) => ({
    urlString: slugOf(`${firstName} ${lastName}`),
    firstName,
    lastName,
    status: index % 3 === 0 ? 'new sorvin' : 'sorvin',
  })),
);
