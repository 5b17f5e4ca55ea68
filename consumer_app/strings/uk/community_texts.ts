/** On the customer's own wall, and above it. */
export const communityTexts = {
  groups: 'My groups',
  friends: 'My friends',
  wall: 'My wall',
  prompt: 'Post a message to my wall',
};

export const wallListTexts = {
  failed: 'A network error occurred. Tap to reload.',
  nothing: 'No posts to display! Tap to reload.',
};

/** On each post. */
export const postTexts = {
  like: 'Like',
  unlike: 'Unlike',
  reply: 'Reply',
  more: 'More',
  seeMore: 'See more',
  favourite: 'Favourite',
  pinned: 'Pinned',
  unsubscribed: 'You get no notifications for this post',
};
