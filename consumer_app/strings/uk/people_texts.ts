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
