import type { Picture } from '.';

/** Pictures for the pages about friends. Not in `pictures`, so that only these pages load them. */
export const friendsPictures = {
  inviteLarge: { source: require('./invite_friends_large.png'), width: 175, height: 175 },
} satisfies Record<string, Picture>;
