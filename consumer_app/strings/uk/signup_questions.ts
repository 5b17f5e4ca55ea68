/** Frequently asked questions about the Wine Cellaro subscription. */
export const wineCellaroQuestions = [
  {
    question: 'Do I get Sorvin prices?',
    answer: "Yes, you'll get your Sorvin discount on all your Wine Cellaro cases.",
  },
  {
    question: 'When do I pay?',
    answer:
      'We’ll charge you for each case a couple of days before your delivery date and you’ll always get an email to remind you beforehand.',
  },
  {
    question: 'How do I change my Wine Cellaro settings?',
    answer:
      'If ever you want to change the number of bottles, price range or frequency of your Wine Cellaro cases, just head to your Future Deliveries page online or Subscriptions on our app.',
  },
  {
    question: "What'll be inside my case?",
    answer:
      "You'll get a mix of wines that match your tastes. So, if you're a red lover - we'll make sure there's a lot of red, but if you’re also a fan of bubbles you’ll get a bit of fizz to help you celebrate the good times. If you want a bit more control just head over to your Subscriptions page and you can tweak from there.",
  },
  {
    question: 'Will my Sorvin free sample be included in my Wine Cellaro cases?',
    answer:
      'Yes! We automatically include your free sample in Wine Cellaro orders of 12 bottles or more.',
  },
  {
    question: 'Does it come out of my Sorvin balance?',
    answer:
      'You can pay for your Wine Cellaro cases using your Sorvin balance. If your order costs any more than your balance, then any remaining money will be taken from your nominated debit or credit card when the case ships.',
  },
  {
    question: 'What if I don’t like the wines?',
    answer:
      'All our Wine Cellaro cases are covered by our no hassle refund guarantee. If there’s any wine you don’t love, just tell us online or via our app, and we’ll pop a credit on your account.',
  },
  {
    question: 'What if I already have a full wine rack?',
    answer:
      'There are no tie-ins with Wine Cellaro: you can pause, skip or cancel deliveries at any time. Just head to your Future Deliveries page online or Subscriptions on our app and update your settings.',
  },
];

/** Frequently asked questions about the Vellara subscription. */
export const vellaraQuestions = [
  {
    question: 'Do I get Sorvin prices?',
    answer: "Yes, you'll get your Sorvin discount on all your Vellara cases.",
  },
  {
    question: 'When do I pay and how much will it be?',
    answer:
      'Vellara cases are always £99.99 - no matter how fancy the wine in them is! We’ll charge you for each case as it ships and you’ll always get an email to remind you beforehand.',
  },
  {
    question: 'Will I be charged delivery?',
    answer:
      'We don’t charge for Vellara deliveries (normally £100 is the threshold for free delivery but what’s a penny between Vellara friends?).',
  },
  {
    question: 'How do I make changes to my subscription?',
    answer:
      'If ever you want to make changes to your subscription, just head to your Future Deliveries page online or Subscriptions on our app.',
  },
  {
    question: "What'll be inside my case?",
    answer:
      "It’s different every time! You'll get six of the most exciting and interesting wines Orlo can get his hands on. Each case will be a mixture of styles - generally that means a mixture of red and white wine but, knowing Orlo, there could be bubbles or even rosé from time to time if he’s impressed enough with the quality.",
  },
  {
    question: 'Will my Sorvin free sample be included in my Vellara case?',
    answer:
      'Because our Vellara cases only contain 6 bottles (not the 12 you need to qualify for a free sample) it won’t. We’ll always email you before we send the cases though so if you’d like to top up with 6 more bottles, we’ll happily pop in your freebie for you.',
  },
  {
    question: 'Does it come out of my Sorvin balance?',
    answer:
      'You can pay for your Vellara cases using your Sorvin balance. If your order costs any more than your balance, then any remaining money will be taken from your nominated debit or credit card when the case ships.',
  },
  {
    question: 'What if I don’t like the wines?',
    answer:
      'You can’t swap the bottles in your case but rest assured that all our Vellara cases are covered by our no-quibble refund guarantee. If there’s any wine included that you don’t love, just tell us online or via our app, and we’ll pop a credit on your account.',
  },
  {
    question: 'What if I already have a full wine rack?',
    answer:
      'Our Vellara is very flexible: you can postpone, skip or cancel deliveries at any time. Just head to your Future Deliveries page online or Subscriptions on our app and update your settings.',
  },
];
