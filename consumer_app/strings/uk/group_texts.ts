export const groupTexts = {
  mine: 'My groups',
  all: 'Groups',
  none: "You're not following any groups",
  members: 'Member#plural',
  posts: 'Post#plural',
  prompt: 'Post a comment',
  /** The join button's label for screen readers. Contains the group's name, since a list has many such buttons. */
  joinGroup: 'Join #group',
  leaveGroup: 'Leave #group',
};
