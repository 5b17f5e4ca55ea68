/** What all ways into a subscription say. */
export const signupTexts = {
  questions: 'Frequently asked questions…',
};

export const vellaraTexts = {
  club: 'THE TAVIR VELLARA',
};
