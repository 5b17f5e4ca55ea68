import type { Picture } from '.';

/** Pictures that only the pages about friends load. */
export const friendsPictures = {
  inviteLarge: { source: require('./invite_friends_large.png'), width: 175, height: 175 },
} satisfies Record<string, Picture>;
