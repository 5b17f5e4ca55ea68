const title = 'Find friends on Tavir';

export const friendsTexts = {
  title: 'My friends',
  find: title,
  invite: 'Invite friends',
  /** Shown for a person whose name is missing. */
  unknown: 'Unknown',
  filter: 'Show',
  lists: ['People I follow', 'People who follow me', 'Winemakers I follow'],
  nobody: [
    "You haven't followed anybody yet.",
    'You do not have any followers yet.',
    'You do not follow any winemakers yet.',
  ],
  follow: 'Follow',
  unfollow: 'Unfollow',
};

export const findFriendsTexts = {
  title,
  intro: 'Find and follow friends who are already enjoying Tavir...',
  privacy:
    "To find your friends, we send the email addresses of your contacts to our servers. Don't worry, they're sent securely and we don't share or store them!",
  search: 'Search contacts',
  members: 'Contacts who are already members of Tavir',
  others: 'Invite your Contacts to join Tavir',
  nobody: 'No contacts with an email address to show.',
  sent: 'Invite sent',
  notSent: 'Your invite has not been sent.',
};

/** Shown if the app may not read the contacts. */
export const contactAccessTexts = {
  needed: 'Find friends fast by allowing Tavir access to your contacts (please share responsibly!)',
  settings: 'Open Settings',
  noSettings: 'Please open the settings of your device yourself.',
};

export const inviteTexts = {
  title: 'Invite friends',
  claim: 'Invite a friend and claim your free wine!',
  steps: [
    'Carefully select some wine loving friends...',
    'We send them an £80 voucher to spend on wine',
    "When they order, you'll get £10 to spend on wine, and everyone's happy",
  ],
  addMessage: 'Add a message',
  hint: 'Type your own message here...',
  send: 'Send Tavir invites',

  search: 'Search contacts',
  nobody: 'No contacts',
  invite: 'Invite',
  inviteSomebody: 'Invite #name',
  copy: 'Copy #link',
  copied: 'Copied!',
  notCopied: 'This device does not let us copy. Please share the link instead.',
  share: 'Share link',
  subject: 'Your friend #name has given you £80 to spend on wine',
  noSms: 'This device cannot send an SMS. You can copy your link instead.',
  noSharing: 'This device cannot share it. You can copy your link instead.',
};
