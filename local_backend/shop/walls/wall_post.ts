import type { Opinion } from '../seed/opinions.ts';

/** As the app names the kinds of walls. "pitch" is a group deal. */
export type WallKind = 'customer' | 'winemaker' | 'product' | 'group' | 'pitch';

export interface WallMedia {
  mediaType: 'IMAGE' | 'VIDEO';
  /** The name of a photo, or the names of a film's files with "|" between them. */
  mediaId: string;
  videoThumbnailId?: string;
}

export interface WallPost {
  id: number;
  /** On whose wall it stands. */
  kind: WallKind;
  urlString: string;
  /** The address of a customer or of a winemaker. */
  author: string;
  comment: string;
  postedAt: number;
  media: WallMedia[];
  rating?: Opinion;
  /** What this is a reply to. */
  parentId?: number;
  isPinned?: boolean;
  /** Addresses of customers. */
  likedBy: Set<string>;
  favouriteOf: Set<string>;
  mutedBy: Set<string>;
}

type Needed = 'author' | 'comment' | 'kind' | 'urlString';

export type NewWallPost = Pick<WallPost, Needed> & Partial<WallPost>;

export const wallPost = (post: NewWallPost & Pick<WallPost, 'id' | 'postedAt'>): WallPost => ({
  media: [],
  likedBy: new Set(),
  favouriteOf: new Set(),
  mutedBy: new Set(),
  ...post,
});

const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  // Every phone writes this one of its own accord.
  '’': '&rsquo;',
  '\n': '<br />',
};

/** What somebody has written, as the back end keeps it. */
export const storedText = (written: string): string =>
  written.trim().replace(/[&<>"’\n]/g, (sign) => entities[sign]!);
