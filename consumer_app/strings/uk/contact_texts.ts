export const contactTexts = {
  title: 'Contact us',
  emailAdvisor: 'Email a wine advisor',
  callAdvisor: 'Call a wine advisor',
  writeToUs: 'Write to us:',
};

export const liveChatTexts = {
  messageUs: 'Message us',
  noChat: 'We can’t chat here',
  otherWays:
    'This version of the app has no live chat. You can call us on #phone or email #email instead.',
};

/** Shown on devices that can't make calls or write emails. */
export const unreachableContactTexts = {
  tel: {
    title: 'This device can’t make calls',
    text: 'Please call #contact from another phone.',
  },
  mailto: {
    title: 'We can’t open your email app',
    text: 'Please write to #contact from wherever you read your email.',
  },
};
