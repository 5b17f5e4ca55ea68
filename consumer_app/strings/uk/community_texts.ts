/** The texts on and above the customer's own wall. */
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

/** Texts for the first posts of a wall, shown inside another page. */
export const commentsTexts = {
  moreActivity: 'View more activity',
  morePosts: 'View all wallposts',
  moreReviews: 'View more reviews',
  promptForCustomer: "Post a comment on #user's wall",
};
