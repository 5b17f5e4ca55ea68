/**
 * The texts of the profile's Community tab, which shows the customer's wall, and buttons for their groups and friends.
 */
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

/** Texts for pages that show the first posts of a wall, such as the page of a group. */
export const commentsTexts = {
  moreActivity: 'View more activity',
  morePosts: 'View all wallposts',
  moreReviews: 'View more reviews',
  promptForCustomer: "Post a comment on #user's wall",
};
