import { fans } from './fans.ts';
import { seedGroups } from './groups.ts';
import type { SeedPost } from './wall_posts.ts';
import { seededNumber } from './words.ts';

const texts = [
  'Hello from Southwold! Found you by accident, staying on purpose.',
  'Is there a list of everything that was recommended here? My wallet would like to know.',
  'Tried last week’s tip. Then tried it again, to be fair to it.',
  'Who else is coming in May? I have a tent and a very large cool box.',
  'Unpopular opinion: it was better on the second day.',
  'My mother has joined. Please behave.',
  'Thank you, all of you. Best evening since the boiler was mended.',
  'There is a good answer to that at https://www.tavirwines.example/help.',
  'Can somebody tell me what I have just drunk? The cat has eaten the label.',
  'Three of us, two glasses, one jam jar. Worked out fine.',
  'Read all of this on the bus and missed my stop.',
  'Next time without the karaoke, perhaps.',
];

/** The authors of the posts. No customer follows them, so that their posts don't fill the walls of followers. */
const writers = fans.slice(150);

const busiestGroup = 'sunday-roast-society';
const groupWithoutPosts = 'whisper-it-beer';

/** Returns how many posts to create on a group's wall. One group gets more than one page of posts, and another none. */
const postCountOf = (group: string): number =>
  group === busiestGroup
    ? 2 * texts.length
    : group === groupWithoutPosts
      ? 0
      : 1 + seededNumber(group, 5);

/** Posts on the walls of all groups. */
export const groupTalk: SeedPost[] = seedGroups.flatMap(({ urlString }) =>
  Array.from({ length: postCountOf(urlString) }, (_, index) => {
    const seed = seededNumber(urlString, 100) + index;
    return {
      on: `group/${urlString}`,
      by: writers[(7 * seed) % writers.length]!.urlString,
      text: texts[seed % texts.length]!,
      likes: (index * 5) % 8,
    };
  }),
);
