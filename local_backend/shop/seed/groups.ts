import type { CustomerDetails } from './customer.ts';
import { pick, slugOf } from './words.ts';

/** A community wall that customers join. */
export interface Group {
  id: number;
  name: string;
  urlString: string;
  /** May hold HTML and addresses. */
  about?: string;
  startedBy: string;
  memberCount: number;
  postCount: number;
}

const wanted: (Pick<Group, 'name' | 'startedBy' | 'about'> & Partial<Group>)[] = [
  {
    name: 'Sunday Roast Society',
    startedBy: 'Margaret Pell',
    about: 'What are you opening with the crackling? Show us, gravy and all.',
    memberCount: 4812,
    postCount: 12904,
  },
  {
    name: 'Bath Corkscrews',
    startedBy: 'Emma Harding',
    about: 'First Thursday of the month, somebody’s kitchen. Bring a bottle &amp; a chair.',
  },
  {
    name: 'Orange is the New White',
    startedBy: 'Daniel Okafor',
    about: 'Skin contact, clay pots and wines that your uncle would send back.',
  },
  {
    name: 'Allotment Growers',
    startedBy: 'Margaret Pell',
    about:
      'Twelve vines and a dream? You’re home. <b>Read this first:</b> https://www.tavirwines.example/help',
  },
  { name: 'Night Shift Tasters', startedBy: 'Daniel Okafor', about: 'Our Friday is your Tuesday.' },
  { name: 'Book Club, Mostly', startedBy: 'Emma Harding', about: 'Nobody has finished the book.' },
  {
    name: 'Cheese First, Questions Later',
    startedBy: 'Margaret Pell',
    about: 'Pairings, disasters and the great Stilton debate.',
  },
  { name: 'Campervan Cellar', startedBy: 'Daniel Okafor', about: 'Small fridge, big ideas.' },
  { name: 'Tavir Test Kitchen', startedBy: 'Emma Harding', about: undefined },
  {
    name: 'Fizz Before Noon',
    startedBy: 'Margaret Pell',
    about: 'Birthdays, boat launches and Wednesdays.',
  },
  { name: 'Quiz Night Regulars', startedBy: 'Daniel Okafor', about: 'Round four is always wine.' },
  // Has just begun, and nobody has written anything yet.
  { name: 'Whisper It: Beer', startedBy: 'Emma Harding', about: '', memberCount: 1, postCount: 0 },
];

export const seedGroups: Group[] = wanted.map((group, index) => ({
  id: 7101 + index,
  urlString: slugOf(group.name),
  memberCount: 20 + pick(group.name, 900),
  postCount: 30 + pick(`${group.name} posts`, 3000),
  ...group,
}));

/** Whoever has started a group belongs to it. */
export const isMember = (
  { startedBy }: Group,
  { firstName, lastName }: Pick<CustomerDetails, 'firstName' | 'lastName'>,
): boolean => startedBy === `${firstName} ${lastName}`;
