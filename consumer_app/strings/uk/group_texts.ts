export const groupTexts = {
  mine: 'My groups',
  all: 'Groups',
  none: "You're not following any groups",
  members: 'Member#plural',
  posts: 'Post#plural',
  prompt: 'Post a comment',
  /** For screen readers. Names the group, since a list has many buttons to join one. */
  joinGroup: 'Join #group',
  leaveGroup: 'Leave #group',
};
