import type { Opinion } from '../seed/opinions.ts';

/** The app's names for kinds of walls. "pitch" is a group deal. */
export type WallKind = 'customer' | 'winemaker' | 'product' | 'group' | 'pitch';

export interface WallMedia {
  mediaType: 'IMAGE' | 'VIDEO';
  /** The file name of a photo. For a film, its file name in each format, separated by "|". */
  mediaId: string;
  videoThumbnailId?: string;
}

export interface WallPost {
  id: number;
  /** The kind of wall on which the post is. */
  kind: WallKind;
  /** The `urlString` of the customer, winemaker, product or group to which the wall belongs, or the id of the deal. */
  urlString: string;
  /** The `urlString` of a customer or a winemaker. */
  author: string;
  comment: string;
  postedAt: number;
  media: WallMedia[];
  rating?: Opinion;
  /** Set for a reply: the id of the original post. */
  parentId?: number;
  isPinned?: boolean;
  /** The `urlString` of each customer who likes the post. */
  likedBy: Set<string>;
  /** The `urlString` of each customer who has the post in their favourites. */
  favouriteOf: Set<string>;
  /** The `urlString` of each customer who has muted the post. */
  mutedBy: Set<string>;
}

type RequiredKey = 'author' | 'comment' | 'kind' | 'urlString';

export type NewWallPost = Pick<WallPost, RequiredKey> & Partial<WallPost>;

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
  // The typographic apostrophe, which phones insert automatically.
  '’': '&rsquo;',
  '\n': '<br />',
};

/** Returns a customer's text as HTML, as the back end stores it. */
export const customerTextToHtml = (text: string): string =>
  text.trim().replace(/[&<>"’\n]/g, (character) => entities[character]!);
