import type { WallPost } from '../walls/wall_post.ts';

type Wanted = Pick<WallPost, 'author' | 'comment' | 'kind' | 'urlString'> &
  Partial<Omit<WallPost, 'likedBy'>> & { likedBy?: string[] };

const minute = 60_000;

const wanted: Wanted[] = [
  {
    kind: 'customer',
    urlString: 'emma-harding',
    author: 'emma-harding',
    comment: 'Opened the Garnacha a day early. No regrets, one empty bottle.',
    likedBy: ['margaret-pell'],
  },
  {
    kind: 'customer',
    urlString: 'emma-harding',
    author: 'margaret-pell',
    comment: 'Thank you for the loan of the decanter, dear. It is in the post &amp; in one piece.',
  },
];

/** The newest one first. */
export const seedWallPosts = (): WallPost[] =>
  wanted.map((post, index) => ({
    id: 900_000 - index,
    postedAt: Date.now() - (index + 1) * 47 * minute,
    media: [],
    isPinned: false,
    ...post,
    likedBy: new Set(post.likedBy),
    favouriteOf: new Set(),
    mutedBy: new Set(),
  }));
