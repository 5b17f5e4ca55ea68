/**
 * The texts of the tour of the app: a first page, then one page for each of the `features`. Line breaks in titles are
 * intended.
 */
export const onboardingTexts = {
  welcome: 'Welcome to \n your new \n improved app!',
  introduction: 'Let us take a second to tell you what to look out for.',
  start: "Ok, let's go",
  skip: 'No thanks',
  features: [
    {
      title: 'Scan a label \n for wine enlightenment',
      description:
        'Scan a bottle to learn more, leave feedback or quickly add a favourite to your basket.',
    },
    {
      title: 'Search for \n wine you love \n by style',
      description:
        'Our new wine styles help you identify wines with similar characteristics. Just look for the ten colours.',
    },
    {
      title: 'Create your personal wine profile',
      description:
        "Making a profile helps you discover wines you'll love (and the ones you won't!). Just look for the tick or cross.",
    },
    {
      title: 'Talk to your talented winemakers',
      description:
        "Chat to winemakers, share tasting notes - and get updates from the vineyard on what's coming up.",
    },
    {
      title: 'Feedback so we can hit the sweet spot',
      description:
        "Every time you give your wines a thumbs up or down, we update your taste profile - helping us match you with wines you'll love.",
    },
  ],
};
