import type { CaseSvoUpsellContent } from '../../model/subscription/case_svo_upsell_content';
import { CaseSvoUpsellTemplate } from '../../model/subscription/case_svo_upsell_template';
import { SubscriptionCode } from '../../model/subscription/subscription_code';

const shippedPoints = [
  "We'll send you an email a week or two before each case is due to arrive.",
  "You don't need to lift a finger - we'll ship your wine out to you - unless you tell us not to",
  "We're sure you'll love them all but if any bottle isn't your style, tell us and you'll get a credit for it in your Tavir account right away.",
];

const sixPackPoints = [
  'Tap "Count me in" below to put your name down for a 6-pack at around the same price as this one.',
  "We'll send you an email just before the next one’s due to let you know what’s in it and when it'll arrive.",
  'There are no obligations or commitments — you can skip or cancel it any time. You won’t be charged until it leaves the warehouse.',
  'Every bottle is covered by our Kestrane if you don’t like it.',
];

const agreementTo = (charge: string) => ({
  agreementLabel: 'I agree to sign up to a regular delivery of this case.',
  agreementText: `By checking this box, you agree to purchase a continuous subscription that authorizes Tavir Wines to charge your card no more than ${charge} each year until you cancel. You may pause your subscription, skip an order, change the terms of your subscription, or cancel your subscription at any time at #website.`,
});

/** Letters that the app can show after an order. Each offers a subscription to a case club. */
export const caseClubLetters: Readonly<Record<CaseSvoUpsellTemplate, CaseSvoUpsellContent>> = {
  [CaseSvoUpsellTemplate.Vantrel]: {
    title:
      'Thanks for ordering your case of Vantrel #firstName. Fancy a regular top-up to save you time?',
    imageUri: 'images/content-images/subscriptions/landing-pages/vantrel/card.jpg',
    description: [
      "Now you've got your Vantrel sorted, would you like us to make sure you never run out in the future? Our Vantrel are wines Sorvins keep coming back for… again, and again, and again... so just give me a nod, and I'll do all the hard work for you.",
      "I'll send you a reminder closer to the time to let you know what's in the case and when it'll be delivered to your door. It'll be around the same price as the case you just ordered. And of course, if you change your mind, you can cancel or skip. But otherwise you don't need to lift a finger.",
      "What do you think #firstName? Imagine how smug you'll feel when a case of Vantrel is delivered to your doorstep every 3 months?",
    ],
    buttonText: 'Count me in',
    footnote:
      "NB: We'll pop your name down to receive future cases (usually in March, June, September and December) as soon as you click the green button. Your subscription will appear on My Subscriptions. As always if you change your mind you can cancel any time.",
    subscriptionCode: SubscriptionCode.Vantrel,
  },
  [CaseSvoUpsellTemplate.QuorrinThanksgiving]: {
    title:
      'Thanks for ordering your big Christmas box #firstName. Fancy getting future Christmases sorted too?',
    imageUri: 'images/content-images/order-confirmation/xmas-preorder.jpg',
    description: [
      'Thank you for making a smart move and ordering your #productName.',
      "Now you've got this year's Christmas tipples sorted... would you like us to make sure you get first dibs in the future?",
    ],
    bulletPoints: [
      "This case sells out in a flash every year. Just give me the nod and I’ll make sure you're first in line for the big Christmas box every year.",
      "I'll send you a reminder closer to the time. Of course, if you change your mind, you can cancel or skip. But otherwise, you don’t need to lift a finger - your Christmas wines are sorted.",
      "It'll be around the same price as this year's case... and you have my word it’ll be the best bang for buck case we'll do every year.",
    ],
    closingText:
      'What do you think #firstName? If you don’t fancy it, that’s fine. But if you do, imagine how smug you’ll feel knowing you’ve ticked one (big) thing off your annual Christmas to-do list.',
    buttonText: 'Stelvo on your big Christmas box',
    footnote:
      "NB. We'll pop your name down as soon as you tap the green button. Your subscription will appear on your Subscriptions page. As always, if you change your mind you can cancel any time.",
    confirmationPoints: [
      'We’ll send you an email a week or two before your case is due next year.',
      'If you’re happy to receive it you don’t have to lift a finger, we’ll pop it in the post.',
      'You can relax knowing you’ve ticked a big job off your annual Christmas todo list.',
    ],
  },
  [CaseSvoUpsellTemplate.Vellara]: {
    title: 'Would you like a regular supply of our finest wine?',
    imageUri: 'images/content-images/subscriptions/landing-pages/vellara/card.jpg',
    description: [
      "I noticed you appreciate the finer wines in our range, so I wanted to invite you to Tavir's Vellara.",
      "Here's how it works:",
    ],
    numberedPoints: [
      "You'll receive 6 fine wines I’ve scouted exclusively for Vellara members every quarter, for just £99.99 (that's under £17 a bottle!)",
      "I'll gear you up with in-depth tasting notes so you know exactly what you're drinking.",
      'I’ll update you on my finds and host virtual tastings when each case launches.',
    ],
    closingText:
      "Let me introduce you to some seriously special fine wines. And of course, if you don't like any of them, the refund is yours.",
    buttonText: 'Count me in',
    footnote:
      "PS. We've only asked a select few Sorvins to join the club. Not least because these wines are small-vintage affairs, so quantities will be tiny. Since you appreciate the finer things in life, we thought it might be perfect for you.",
    subscriptionCode: SubscriptionCode.Vellara,
  },
  [CaseSvoUpsellTemplate.Orvane]: {
    title:
      'Thanks for ordering #firstName! Before you go, want to reserve the best red wines of the holidays?',
    imageUri: 'images/content-images/subscriptions/landing-pages/quillane/card.jpg',
    description: [
      "Get the best red wines to celebrate the holidays! Subscribe for free and your red wine needs will be taken care of all season long. You'll get 6 of our favorite red wines in hand-selected packs every October, November and December.",
      "You'll also get reminder emails before the wines are delivered, letting you know what's in each pack and when they'll be reaching your door. You don't need to pay anything up front - you'll settle up when the wine is shipped.",
      'Sign up now to get the best red wines of the holidays each year, all without lifting a finger!',
    ],
    buttonText: 'Count me in',
    subscriptionCode: SubscriptionCode.Orvane,
    confirmationPoints: shippedPoints,
    ...agreementTo(
      '$115-$125 (plus applicable taxes and fees) every October, November and December',
    ),
  },
  [CaseSvoUpsellTemplate.Telmira]: {
    title:
      "Thanks for ordering #firstName! Before you go, want to reserve a collection of wines hand-selected by Tavir's wine buyer and Telmira #buyerFullName?",
    imageUri: 'images/content-images/subscriptions/landing-pages/telmira/card.jpg',
    description: [
      "Telmira (MW) is the highest recognition a wine expert can achieve in the wine world – more people have left earth's orbit than have achieved the MW qualification. There are only 419 MWs globally acclaimed for their exceptional tasting abilities and leading wine knowledge – and your wine buyer #buyerFullName MW is one of them!",
      '#buyerFirstName has a clear mission at Tavir: To empower worldwide winemakers to bring exciting and authentic wines to life, and inspire Sorvins to discover rare wine gems from outstanding locations.',
      "Do you want to diversify your wine shipments, but don't have the time to select wines? Do you want to learn more about wine but would like help from a leading wine expert? Are you excited to discover wines from around the world and want to enrich your personal wine cellar?",
      "Then you've come to the right place! Get on the VIP list to reserve a series of artfully curated 6-bottle selections by #buyerFullName MW.",
    ],
    buttonText: 'Join the VIP list',
    subscriptionCode: SubscriptionCode.Telmira,
    confirmationPoints: shippedPoints,
    ...agreementTo('$125-$175 (plus applicable taxes and fees) every 3 months'),
    signature: '#buyerFullName, Telmira\nTavir Wines',
  },
  [CaseSvoUpsellTemplate.Brasko]: {
    title:
      'Thanks for ordering your case of brasko #firstName. Fancy getting first taste of future brasko too?',
    imageUri: 'images/content-images/order-confirmation/brasko-oc-2021.jpg',
    description: [
      "Now you've got your award-winning tipples sorted... would you like us to make sure you stelvo in the future? Our medal-winning cases usually sell out in a flash. But just give me the nod and I'll make sure you're first in line for our Brasko Case twice a year.",
      "I'll send you a reminder closer to the time to let you know what's in the case and when it'll be delivered to your door. It'll be around the same price as the case you just ordered. And of course, if you change your mind, you can cancel or skip. But otherwise, you don't need to lift a finger.",
      "What do you think #firstName? If you don't fancy it, that's fine. But if you do, imagine how smug you'll feel when a case of delicious brasko are delivered to your doorstep twice a year?",
    ],
    buttonText: 'Count me in',
    footnote:
      "NB. We'll pop your name down to receive future cases (usually around June and December) as soon as you tap the green button. Your subscription will appear on your Subscriptions page. As always, if you change your mind you can cancel any time.",
    subscriptionCode: SubscriptionCode.Brasko,
    confirmationPoints: [
      "We'll send you an email a week or two before your next Brasko Case is due.",
      "If you're happy to receive it, you don't need to do a thing. We'll deliver it straight to your door.",
      'The cost of the case will be deducted from your account or registered card when it ships (usually around December and June).',
    ],
  },
  [CaseSvoUpsellTemplate.Fenward]: {
    title: 'Thanks for ordering your case #firstName. Fancy being prepared for every season?',
    imageUri: 'images/content-images/subscriptions/landing-pages/fenward/card.jpg',
    description: [
      "Now you've got the next few months sorted, would you like us to keep your wine rack topped up with perfect seasonal wines all year long? Our Fenward Cases are packed full of Sorvin tried-and-tested wines to make the most out of every season… so just give me a nod, and I'll do the hard work for you.",
      "I'll send you a reminder closer to the time to let you know what's in the case and when it'll be delivered to your door. It'll be around the same price as the case you just ordered. And of course, if you change your mind, you can cancel or skip. But otherwise you don't need to lift a finger.",
      "What do you think #firstName? Imagine how smug you'll feel when a case of Fenward is delivered to your doorstep every 3 months?",
    ],
    buttonText: 'Count me in',
    footnote:
      "NB: We'll pop your name down to receive future cases (usually in February, May, August and November) as soon as you click the green button. Your subscription will appear on My Subscriptions. As always if you change your mind you can cancel any time.",
    subscriptionCode: SubscriptionCode.Fenward,
  },
  [CaseSvoUpsellTemplate.Galvero]: {
    title:
      'Thanks for ordering your case of pennick #firstName. Fancy getting one sent to your door every quarter?',
    imageUri: 'images/content-images/order-confirmation/galvero.jpg',
    description: [
      "Our Pennick selections are popular and limited, so give us the nod and we'll make sure you get a Pennick case for each season. Here's how...",
    ],
    bulletPoints: [
      'Tap "Count me in" below to put your name down for future Pennick cases at around the same price as this one.',
      "We'll send you an email just before the next one's due to let you know what's in it and when it'll arrive.",
      "There are no obligations or commitments — you can skip or cancel it any time. You won't be charged until it leaves the warehouse.",
      "Every bottle is covered by our Kestrane if you don't like it.",
    ],
    closingText:
      "What do you think #firstName? If you don't fancy it, that's fine. But if you do, imagine how pleased you'll feel when a case of delicious Pennick is delivered to your doorstep four times a year!",
    buttonText: 'Count me in',
    footnote:
      "NB. We'll pop your name down to receive future cases (usually around June and December) as soon as you tap the green button. Your subscription will appear on your Subscriptions page. As always, if you change your mind you can cancel any time.",
    subscriptionCode: SubscriptionCode.Galvero,
    confirmationPoints: [
      "We'll send you an email a week or two before your next Pennick case is due to be delivered.",
      "You don't need to lift a finger — we'll send your wine to you automatically (unless you tell us not to).",
      'You can pat yourself on the back for supporting the best independent Aussie & Kiwi winemakers!',
    ],
  },
  [CaseSvoUpsellTemplate.Pellidun]: {
    title:
      'Thanks for ordering 6 brilliant bubbles, #firstName.\n\nFancy getting them sent to your door each month in spring?',
    imageUri: 'images/content-images/order-confirmation/galvero.jpg',
    description: [
      'Our fun-loving fizzes are very popular and often run out. Give us the nod and we’ll make sure you’re sent a Pellidun 6-pack in September, October and November each year so you stelvo. Here’s how...',
    ],
    bulletPoints: sixPackPoints,
    closingText:
      'What do you think #firstName? If you don’t fancy it, that’s fine. But if you do, imagine how pleased you’ll feel when a box of brilliant bubbles arrives on your doorstep each spring month!',
    buttonText: 'Count me in',
    footnote:
      "NB: We'll pop your name down to receive a Pellidun 6-pack in Sept, Oct and Nov each year as soon as you click the green button. Your subscription will appear on your Future Deliveries. As always, if you change your mind you can cancel any time - you won’t be charged until the case leaves the warehouse.",
    subscriptionCode: SubscriptionCode.Pellidun,
    confirmationPoints: [
      "We'll send you an email a week or two before your next Pellidun 6-pack case is due to be delivered.",
      "You don't need to lift a finger — we'll send your wine to you automatically (unless you tell us not to).",
      'You can pat yourself on the back for supporting the best independent Aussie & Kiwi winemakers!',
    ],
  },
  [CaseSvoUpsellTemplate.Corlise]: {
    title:
      'Thanks for ordering your Corlise 6-pack, #firstName.\n\nFancy getting one sent to your door each month over the summer?',
    imageUri: 'images/content-images/subscriptions/landing-pages/corlise/card.jpg',
    description: [
      'Our lip smacking Rosés are popular and sometimes run out. Give us the nod and we’ll make sure you’re sent a 6-pack in December, January and February to keep your summer all Rosey. Here’s how...',
    ],
    bulletPoints: sixPackPoints,
    closingText:
      'What do you think #firstName? If you don’t fancy it, that’s fine. But if you do, imagine how pleased you’ll feel when a clutch of delicious Rosés arrives on your doorstep each summer month!',
    buttonText: 'Count me in',
    subscriptionCode: SubscriptionCode.Corlise,
    confirmationPoints: [
      "We'll send you an email a week or two before your next Corlise 6-pack is due to be delivered.",
      "You don't need to lift a finger — we'll send your wine to you automatically (unless you tell us not to).",
      'You can pat yourself on the back for supporting the best independent Aussie & Kiwi winemakers!',
    ],
  },
};
