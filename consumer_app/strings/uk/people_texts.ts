/** The texts of a customer's profile as other customers see it. */
export const publicProfileTexts = {
  isPrivate: 'This profile is private',
  failed: 'A network error has occurred. Please check your connection and try again.',
  /** Shown for a person whose name is missing. */
  somebody: 'Somebody',
  me: '#name (me)',
  more: 'More',
  followers: 'Follower#plural',
  following: 'Following',
  posts: 'Post#plural',
  wheelOf: "#user's wine profile",
  winesOf: "#user's top wines",
  wallOf: "#user's wall",
  follow: 'Follow #user',
  follows: 'Following #user',
};

export const reportTexts = {
  title: 'Report this user',
  why: "Please tell us why you're reporting this user.",
  thanks:
    'Thank you for your report, our team will look into it.\n\nIf we find this user is negatively impacting our community we will take action.',
  recommendation: '\n\nIn the meantime we recommend you unfollow this user.',
  done: 'Got it, thanks',
  stay: 'No thanks',
  unfollow: 'Unfollow',
};
