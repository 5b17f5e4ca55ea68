/** Frequently asked questions about reservations, which the shop calls Stelvo. */

/** Questions about reserving the next vintages of a wine. */
export const wineQuestions = [
  {
    question: 'What is Stelvo?',
    answer:
      'Stelvo allows you to reserve future cases of your favorite wines every time a new vintage lands. If a wine is eligible for Stelvo, you can select how many bottles (from 6/12/15/18) and we’ll make sure you get first dibs every vintage.',
  },
  {
    question: 'Which wines are eligible for Stelvo?',
    answer:
      'If a wine is eligible for Stelvo, you’ll be able to select this service on the wine detail page. We pick the wines that customers can’t get enough off… that fly off the shelves when they land (although we can’t include all of our fast-sellers, as some winemakers only produce small quantities).',
  },
  {
    question: 'How does it work?',
    answer:
      'You select how many bottles, and we’ll do the rest. There’s nothing to pay when you pop your name on the list - you settle up when we ship you the wine. Once you’re on the list, you can manage your future deliveries online or on our app.',
  },
  {
    question: 'Am I tied in?',
    answer:
      'Not at all. You can cancel at any time from the Future Deliveries page online or the Subscriptions page on our app. We’ll email you two or three weeks before each case is due to let you know it’s on the way - and you can drop us a line if you no longer want it.',
  },
  {
    question: 'How much does it cost?',
    answer:
      'You’ll pay the Sorvin price. Please note, if the Sorvin price goes up or down after you’ve signed-up, you’ll pay the new price - but we’ll email you to let you know, and you can cancel if the price isn’t right!',
  },
  {
    question: "What if I don't like the wines?",
    answer:
      'All our wines are covered by our 100% no quibble refund guarantee. If you don’t like a wine, just let us know and we’ll pop a credit on your account. Give us a bell or drop us an email.',
  },
  {
    question: 'Will there be a delivery charge?',
    answer: 'Standard delivery costs apply to Stelvo cases.',
  },
];

/**
 * Questions about reserving the next cases of a club. "#email" is replaced by the email address of customer support.
 */
export const clubQuestions = [
  {
    question: 'Will I get Sorvin prices?',
    answer: "Yes, you'll get your Sorvin discount on this subscription case.",
  },
  {
    question: 'When will I pay for the wines?',
    answer:
      'We’ll charge you for each delivery a couple of days before we ship your wines, and you’ll always get an email to remind you beforehand.',
  },
  {
    question: 'Will it come out of my Sorvin balance?',
    answer:
      'Yes, if you have any money squirreled away in your Sorvin account, we’ll use that to pay for your case - and any balance will come off your registered credit / debit card when we ship you your wine.',
  },
  {
    question: 'Will I pay delivery?',
    answer:
      'Delivery is free on all cases costing £100 or more - if not our usual £4.99 delivery charge will apply.',
  },
  {
    question: 'What if my wine rack is already full?',
    answer:
      "No problem… you can postpone, skip or cancel deliveries at any time. Just head to your Future Deliveries page online, or head to our app and update your settings. We’ll email you a week or two before your delivery is due - so a useful reminder and an opportunity to opt out if the timing isn't right.",
  },
  {
    question: 'Will my free sample be included in my subscription cases?',
    answer:
      "Yes! If you're ordering 12 bottles or more, we'll be sure to pop in your free sample too (does not apply to our big Christmas cases and other pre-packed offers). If your subscription is for a 6 bottle case we'll be in touch a week before to see if you want to add to your order to qualify for your freebie.",
  },
  {
    question: 'What if I don’t like the wines?',
    answer:
      "All of our subscription cases are covered by our hassle-free money back guarantee. If we include any wines you don't love, just email #email, and we'll add a credit to your account.",
  },
];

/** Questions about the club Brasko, whose cases have a fixed price. "#subscriptionPrice" is replaced by that price. */
export const braskoQuestions = [
  {
    question: 'Will I get Sorvin prices?',
    answer: "Yes, you'll get your Sorvin discount on all your Brasko Subscription cases.",
  },
  {
    question: 'When will I pay for the wines?',
    answer:
      "Brasko Subscription cases are always #subscriptionPrice – no matter how fancy the wine in them is! We'll charge you for each case as it ships and you'll always get an email to remind you beforehand.",
  },
  {
    question: 'Will I be charged delivery?',
    answer:
      "We don't charge for Brasko Subscription deliveries because these cases are over our £100 free delivery threshold.",
  },
  {
    question: 'How do I make changes to my subscription?',
    answer:
      'If ever you want to make changes to your subscription, just head to your Future Deliveries page online or Subscriptions on our app.',
  },
  {
    question: 'Does it come out of my Sorvin balance?',
    answer:
      'You can pay for your Brasko Subscription cases using your Sorvin balance. If your order costs any more than your balance, then any remaining money will be taken from your nominated debit or credit card when the case ships.',
  },
  {
    question: "What'll be inside my case?",
    answer:
      "It's different every time! You'll get twelve medal winning bottles every six months but we're not psychic so we can't tell you what they'll be until the results are announced – exciting stuff! Each case will be a mixture of styles – generally that means a mixture of red and white wine but there could also be bubbles or even rosé from time to time if it's good enough for a gong.",
  },
  {
    question: 'Will my Sorvin free sample be included in my Brasko Subscription case?',
    answer:
      "Because our Brasko Subscription cases contain 12 bottles you qualify for a free sample and we'll make sure to slide one into the case for you before we pop it in the van.",
  },
  {
    question: 'What if I don’t like the wines?',
    answer:
      "You can't swap the bottles in your case but rest assured that all our Brasko Subscription cases are covered by our no-quibble refund guarantee. If there's any wine included that you don't love, just tell us online or via our app, and we'll pop a credit on your account.",
  },
];
