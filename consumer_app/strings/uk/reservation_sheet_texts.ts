const laterPayment =
  "You simply settle up when we ship you the wine. We'll email you a week or two before it is available to ship to you.";

/** The texts of the sheet for making a reservation, page by page. */
export const reservationSheetTexts = {
  wine: {
    title: 'Do you want to stelvo on #name again? Here is how it works:',
    perks: {
      preorder: {
        title: 'You get first dibs.',
        text: "Every year when the new vintage arrives, we'll make sure you get first access before it sells out.",
      },
      delivery: { title: "There's nothing to pay today.", text: laterPayment },
      bottles: {
        title: 'There are no commitments.',
        text: "You can take your name off the list at any point. And of course, if any bottle doesn't live up to the previous vintage, we'll give you your money back.",
      },
    },
  },
  club: {
    title: "Subscribe to our #name and never be without world-class wines. Here's how it works:",
    perks: {
      preorder: {
        title: 'Curated cases.',
        text: "We'll handpick #caseSvoQuantity amazing bottles for you so you can enjoy fabulous wines without lifting a finger.",
      },
      delivery: { title: "There's absolutely nothing to pay today.", text: laterPayment },
      bottles: {
        title: 'Kestranes.',
        text: "We're sure you'll love them all but if any bottle isn't your style, tell us and you'll get a credit for it in your Tavir account right away.",
      },
    },
  },
  noThanks: 'No thanks',
  soundsGreat: 'Sounds great',

  almostThere: "Almost there. Let's run through the details:",
  agreement:
    'By clicking "Sign me up." you agree to purchase a continuous subscription that authorizes Tavir Wines to charge your card once a year for each vintage of this wine at the current Sorvin price, plus applicable taxes and fees, until you cancel. We will notify you by email before we charge or ship your order. The price may change with each vintage and, if it does, we will notify you in advance.',
  control:
    'You may pause your subscription, skip an order, change the terms of your subscription, or cancel at any time in your account or by emailing #email',
  signMeUp: 'Sign me up',

  smartMove: "Smart move #firstName. Here's what happens next...",
  nextSteps: [
    "We'll send you an email a week or two before the wine is due to arrive.",
    "You don't need to lift a finger - we'll ship your wines to you - unless you tell us not to!",
    "Then you can sit back and enjoy your wines - safe in the knowledge you'll stelvo again.",
  ],
  power:
    'Remember, you have the power! You can see the status of your next case and have complete control over your subscription. Simply head over to Subscriptions, located in your account area.',
  subscriptions: 'Subscriptions',
  gotIt: 'Got it, thanks',

  lost: 'The connection was interrupted, so it’s not clear yet whether your name is on the list. We’re finding out, which can take up to a minute and a half. There’s no need to wait here, or to reserve again.',
  failed: 'Sorry, we were unable to put your name on the list. Please try again.',
  outcomeUnknown:
    'It’s not clear yet whether your name is on the list. There’s no need to reserve again: please check once more.',
  checkAgain: 'Check again',
};
