export const wineCellaroTexts = {
  title: 'Wine Cellaro',
  logo: 'Wine Cellaro logo',
  heading: 'Curated cases, just for you.',
  introduction:
    'Take Wine Cellaro’s short quiz and sign up to a regular supply of wine tailored to your tastes.',
  promise: "Wines you'll love, matched to your tastes...",
  effortless: '... without having to lift a finger.',
  perks: [
    {
      title: "It's personalised to you",
      text: "We pick bottles we think you'll love, based on what you've told us",
    },
    {
      title: 'Discover new favourites',
      text: "Enjoy wines from hidden gem regions as well as names you'll be a little more familiar with",
    },
    {
      title: 'You only pay for what you love',
      text: "Full refund on any bottle you don't love - no questions asked",
    },
  ],
  howItWorks: 'How Wine Cellaro works',
  quiz: {
    title: 'Take the quiz',
    text: "Tell Wine Cellaro what you like (and what you don't) - it only takes 2 minutes.",
  },
  look: {
    title: 'Take a look inside',
    text: "See your first case to make sure it's right for you.",
  },
  delivery: {
    title: "Sit back and we'll handle the rest",
    text: 'Perfect cases to your door every 1, 2 or 3 months.',
  },
  questions: 'Frequently asked questions...',
  signedUp: "You're all signed up",
  viewSubscription: 'View subscription',
  takeTheQuiz: 'Take the quiz',

  thanks: 'Thanks for choosing Wine Cellaro',
  subscriptionSummary:
    "We'll send you #quantity bottles in your price range of #priceRange every #frequency.",
  welcomeCase: 'Your Wine Cellaro Welcome Case',
  caseOnItsWay: 'Your first case is on its way.',
  fineTune: 'Fine tune your wine profile',
  tweak: 'Tweak your wine profile and make sure every case is perfect for you.',
  viewProfile: 'View profile',
};
