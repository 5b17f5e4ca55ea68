export const postTexts = {
  likes: { one: 'like', many: 'likes' },
  replies: { one: 'reply', many: 'replies' },
  like: 'Like',
  unlike: 'Unlike',
  reply: 'Reply',
  more: 'More',
  seeMore: 'See more',
  favourite: 'Favourite',
  pinned: 'Pinned',
  unsubscribed: 'Without notifications',
  /** The arrow's label for screen readers. The arrow is between the author's name and the wall's name. */
  postedTo: 'Posted to',
  photo: 'Photo #number of #count',
  playFilm: 'Play the film',
  filmNotReady: 'This film can’t be played yet.',
};

export const postMenuTexts = {
  report: 'Report as spam',
  reportUser: 'Report this user',
  favourite: 'Favourite',
  unfavourite: 'Unfavourite',
  subscribe: 'Subscribe to post',
  unsubscribe: 'Unsubscribe from post',
  pin: 'Pin to top of wall',
  unpin: 'Unpin from top of wall',
  delete: 'Delete',
  edit: 'Edit',
  deleteQuestion: 'Delete this post?',
  cancel: 'Cancel',
};

export const likersTexts = { title: 'People who like this post' };

/** The texts of the page that shows photos in full screen. */
export const photoTexts = {
  title: 'Photos',
  position: '#number of #count',
  previous: 'Previous photo',
  next: 'Next photo',
  failed: 'This photo could not be loaded.',
};

export const threadTexts = {
  title: 'Replies',
  nothing: 'No replies to show, tap to reload.',
  hint: 'Write your reply...',
  post: 'Post',
};

/** The texts of the pages on which customers write and edit posts. */
export const composerTexts = {
  newPost: 'New post',
  editedPost: 'Edit post',
  hint: 'Write your comment or review...',
  editHint: 'Edit your comment or review...',
  add: 'Add',
  photo: 'Add a photo',
  photos: 'Add another photo, #count so far',
  film: 'Add a film',
  otherFilm: 'Take another film',
  unreadableFile: 'This file could not be opened. Please try another one.',
  post: 'Post',
  done: 'Done',
  notPublished: 'Your post has not been published.',
};
