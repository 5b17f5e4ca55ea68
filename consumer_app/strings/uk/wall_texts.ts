/** Texts for the results of the customer's actions on a wall. */
export const wallOutcomeTexts = {
  postReported: 'Post reported',
  unsubscribed: 'Unsubscribed from post',
  subscribed: 'Subscribed to post',
  pinned: 'Post pinned',
  unpinned: 'Post unpinned',
  favourited: 'Post favourited',
  unfavourited: 'Post unfavourited',
  postDeleted: 'Post deleted',
  commentPosted: 'Comment posted',
  replyPosted: 'Reply posted',
  commentEdited: 'Comment edited',
};

export const wallUploadTexts = {
  unreadablePhoto:
    'One of your photos could not be read, so nothing has been posted yet. Please post without it.',
};

/** Texts for sorting and filtering the posts of a wall. */
export const wallControlTexts = {
  order: 'Order',
  newestReply: 'Order by newest reply',
  newestPost: 'Order by newest post',
  filter: 'Filter',
};

export const wallFilterTexts = {
  everyone: 'Posts by everyone',
  postsByPeopleIFollow: 'Posts by people I follow',
  reviewsByPeopleIFollow: 'Reviews by people I follow',
  postsAboutWinemakers: 'Posts about my winemakers',
  postsAboutGroups: 'Posts about my groups',
  postsByMe: 'Posts by me',
  favourites: 'My favourite posts',
};
