/** The groups that customers join. */
export const groupTexts = {
  mine: 'My groups',
  all: 'Groups',
  none: "You're not following any groups",
  members: 'Member#plural',
  posts: 'Post#plural',
  prompt: 'Post a comment',
  /** For screen readers, since a list has many such buttons. */
  joinGroup: 'Join #group',
  leaveGroup: 'Leave #group',
};
