import { fans } from './fans.ts';
import type { SeedPost } from './wall_posts.ts';

const texts = [
  'In for a case. Come on, everybody!',
  'My neighbour is in, too. He doesn’t know it yet.',
  'Had the last vintage. Twelve bottles were not enough.',
  'How does he get so much fruit into one bottle?',
  'Eleven to go. I have told my whole choir.',
  'Does it keep? Asking for a very patient friend.',
  'Joaquín, if you read this: thank you for the note in the last box.',
  'Second deal for me. The first one came two days early.',
  'Good with lamb, better with a film.',
  'I was going to save money this month. Well.',
  'The one with the digger on the label? Yes please.',
  'Can we have a magnum next time?',
];

/** Posts on the wall of the current group deal. They fill more than one page. */
export const dealTalk: SeedPost[] = fans.slice(0, 2 * texts.length).map(({ urlString }, index) => ({
  on: 'pitch/640',
  by: urlString,
  text: texts[index % texts.length]!,
  likes: (index * 7) % 5,
}));
