import { rowsOf, slugOf } from './words.ts';

/** A group of customers with a wall of its own. */
export interface Group {
  id: number;
  name: string;
  urlString: string;
  /** The `urlString` of a customer. */
  startedBy: string;
  /** May contain HTML and URLs. */
  about: string | null;
  /** How many members the group had before any customer of the local back end joined it. */
  memberCountBefore: number;
  /** How many posts the group had before those in the seed data. */
  postCountBefore: number;
}

/** Columns: name, founder, `memberCountBefore`, `postCountBefore`, description. */
const table = `
  Sunday Roast Society | grace-holloway | 128450 | 312904 | What are you opening with the crackling? Show us, gravy and all.
  Orange is the New White | ravi-chandrasekaran | 911 | 2240 | Skin contact, clay pots and wines that your uncle would send back.
  Allotment Growers | tom-ashdown | 640 | 1811 | Twelve vines and a dream? You’re home. <b>Read this first:</b> <a href="https://www.tavirwines.example/help">how to prune</a><br />Something to eat with it? The others are at https://www.tavirwines.example/groups/cheese-first-questions-later.
  Night Shift Tasters | samuel-whitlock | 388 | 902 | Our Friday is your Tuesday.
  Cheese First, Questions Later | margaret-pell | 2077 | 5120 | Pairings, disasters and the great Stilton debate.
  Campervan Cellar | hannah-birch | 156 | 331 | Small fridge, big ideas.
  Fizz Before Noon | priya-nair | 4105 | 9872 | Birthdays, boat launches and Wednesdays.
  Quiz Night Regulars | oliver-brandt | 73 | 214 | Round four is always wine.
  Bottles That Nobody Else Has Heard Of | orlo-brightwell | 1204 | 877 | If you can pronounce it, it belongs elsewhere.
  Corner Shop Heroes | grace-holloway | 512 | 640 | What to take when there are only three on the shelf.
  Left-Handed Pourers | samuel-whitlock | 27 | 19 | We know who we are. So do our tablecloths.
  Big Glass Energy | hannah-birch | 3320 | 4127 |
  Half Bottle, Full Heart | priya-nair | 845 | 1003 | For one. Or for a very honest two.
  Names for Cats | ravi-chandrasekaran | 1999 | 7010 | Grape varieties only. Blaufränkisch has been taken.
  Screw Cap Pride | tom-ashdown | 404 | 385 | It clicks. We love that it clicks.
  Cellar Under the Stairs | grace-holloway | 702 | 1290 | Twelve degrees, one spider, no room for the hoover.
  Decanters Anonymous | orlo-brightwell | 233 | 118 | Hello. My name is nobody’s business, and I own nine.
  Picnic Weather Watch | hannah-birch | 1450 | 2602 | It says sun from four. It has said so since April.
  Wine with Curry | ravi-chandrasekaran | 5210 | 11840 | Yes, you can. Come in, and bring <em>raita &amp; an open mind</em>.
  Beginners’ Corner | oliver-brandt | 9120 | 15033 | No question is too small. “What is a tannin?” was asked by a winemaker.
  Boat People | tom-ashdown | 61 | 44 | Everything in tins or in bags. Nothing that rolls.
  One Good Corkscrew | samuel-whitlock | 318 | 207 |
  Late Harvest Friends | priya-nair | 97 | 150 | Sweet, golden and over sixty.
  Neighbours of Number 12 | hannah-birch | 8 | 3 | She gets the parcels. We owe her.
  Label Gazers | orlo-brightwell | 1310 | 2911 | Bought it for the drawing. Show us the drawing.
  Bath Corkscrews | emma-harding | 34 | 260 | First Thursday of the month, somebody’s kitchen. Bring a bottle &amp; a chair.
  Book Club, Mostly | emma-harding | 58 | 412 | Nobody has finished the book.
  Tavir Test Kitchen | emma-harding | 820 | 1704 |
  Whisper It: Beer | emma-harding | 0 | 0 |
`;

export const seedGroups: Group[] = rowsOf(table).map(
  ([name = '', startedBy = '', members, posts, about], index) => ({
    id: 7101 + index,
    name,
    urlString: slugOf(name),
    startedBy,
    about: about || null,
    memberCountBefore: Number(members),
    postCountBefore: Number(posts),
  }),
);

const memberOfAllGroups = 'oliver-brandt';

export const firstGroupsOf = (customer: string): string[] =>
  seedGroups
    .filter(({ startedBy }) => startedBy === customer || customer === memberOfAllGroups)
    .map(({ urlString }) => urlString);
