const save = 'Save changes';
const saved = 'Saved';

export const subscriptionPanelTexts = {
  save,
  saved,
  quantity: {
    title: 'Tweak your case size',
    question: 'How many bottles would you like in each case?',
    label: 'Case size',
    hint: 'Quantity',
  },
  mix: {
    title: 'Mix your case',
    question: "Tell us what mix of wines you'd like.",
    questionOrSkip:
      "Tell us what mix of wines you'd like or skip this section and let Wine Cellaro decide.",
    label: 'Mix of wines',
    mixMyOwn: 'Mix my own',
    surpriseMe: 'Surprise me',
  },
  frequency: {
    title: 'Subscription frequency',
    question: 'How often would you like to receive a Wine Cellaro case?',
    label: 'Frequency',
  },
  pricePoint: {
    title: 'Price per bottle',
    question: 'How much do you want to spend per bottle?',
    label: 'Price range',
  },
  address: {
    title: 'Update delivery address',
    question: 'Where would you like your wines delivered?',
    label: 'Address',
    hint: 'Select an address',
    add: 'Add delivery address',
  },
  card: {
    title: 'Update payment details',
    question: "How would you like to pay for each case? (We'll use your Sorvin savings first).",
    label: 'Card details',
    billingAddress: 'Billing address',
    add: 'Add payment method',
  },
  forAllDeliveries: 'Change for all deliveries',
  locked: {
    title: 'Your case is locked-in',
    text: "This means that changes made to your subscription will be for future cases. If you need to change the locked-in case then you can reach out to us directly and we'll see what we can do.",
    getInTouch: 'Get in touch',
    futureCases: 'Future cases',
  },
};

/** The texts of the sheet on which customers change the delivery address and the card together. */
export const deliveryAndPaymentTexts = {
  title: 'Delivery and payment details',
  nextCaseOnly: 'Update your details for this next case only',
  address: 'Delivery address:',
  card: 'Payment method:',
  selectCard: 'Select a card',
};

const refreshment = 'If you run short in the meantime, you know where we are.';

/** Texts for skipping or postponing the next case, and for undoing a skip. */
export const caseTimingTexts = {
  noThanks: 'No thanks',
  thanks: 'Great, thanks',
  choice: {
    title: 'Skip or postpone',
    heading: "So it's not the right time?",
    text: "We'll hold on to your case and deliver when it's most convenient for you. Just bear in mind that once you've locked-in a new date your delivery is set, so we can't make any further changes.",
    skip: 'Skip',
    postpone: 'Postpone',
  },
  skip: {
    title: 'Skip',
    heading: "So it's not the right time?",
    text: 'No problem, you can always skip this case. That means you won’t receive the latest edition of our #subscriptionName but we’ll email you when your next case is ready.\nIf you need a top-up in the meantime, you’re more than welcome to pop a bespoke order together.',
    confirm: 'Skip case',
    done: 'Your upcoming subscription case has been skipped.',
    doneText: `Thanks for letting us know. We’ll email you when your next case is due to make sure it’s the right time. ${refreshment}`,
  },
  postpone: {
    title: 'Postpone',
    heading: 'Are you sure you want to postpone your #subscriptionName delivery, #firstName?',
    text: 'No problem, you can skip this vintage or postpone delivery until a later date.',
    label: 'Date',
    confirm: 'Yes, postpone',
    done: 'Your upcoming subscription case has been postponed.',
    doneText:
      "Don't forget, there's a no quibble guarantee on every bottle so if they're not worth the wait, we'll refund you, no questions asked.",
  },
  unskip: {
    title: 'Unskip',
    heading: 'We have undone your skip.',
    text: 'Sit back and we will let you know when the next case is ready.',
    again: 'Changed your mind?',
  },
  /** The texts of the sheet for skipping a case, which opens from a subscription's row. */
  skipSheet: {
    question: 'Are you sure you want to skip your next #subscriptionName delivery?',
    confirm: 'Yes, skip my next delivery',
    keep: "No thanks, I'll keep my delivery",
    done: 'Your #subscriptionName case has been skipped #firstName.',
    doneText: `Thanks for letting us know. We'll email you when your next case is due, to make sure it's the right time.\n\n${refreshment}`,
    doneTextOf: `Thanks for letting us know. We'll email you when your next case of #wine is due, to make sure it's the right time.\n\n${refreshment}`,
    thanks: 'Great thanks',
  },
};

const bottles = 'Choose how many bottles we send in each order';
const skip =
  "Skip your case if it's not the right time - we'll let you know when the next one's due";
const justCancel =
  'But if you just want to cancel your subscription, you can simply hit the button below.';
const canSkip =
  "You call the shots, #firstName. Did you know you can skip this case if it's not the right time - we'll let you know when the next one's due.";
const done = "All done, #firstName. We've cancelled your subscription.";

/** Texts for cancelling a subscription. They also suggest alternatives, such as skipping a case. */
export const cancelTexts = {
  title: 'Cancel subscription',
  cancel: 'Cancel subscription',
  changeSettings: 'Change settings',
  kinds: {
    vellara: {
      question: 'Looking to cancel your Vellara subscription?',
      lead: canSkip,
      points: [],
      end: justCancel,
      doneTitle: 'Your Vellara subscription has been cancelled.',
      done,
    },
    stelvo: {
      question: 'Looking to cancel your subscription to #subscriptionName?',
      lead: "You call the shots, #firstName. If you'd still like first dibs on this wine, did you know you can...",
      points: [
        bottles,
        skip,
        "Add extra bottles to your order - if you've had your eye on something special - just let us know before we send your case out the door",
      ],
      end: justCancel,
      doneTitle: 'Your subscription has been cancelled.',
      done: "All done, #firstName. We've taken your name off the Stelvo list which means we'll stop sending you an allocation of #subscriptionName with every new vintage.",
    },
    clubCase: {
      question: 'Looking to cancel your subscription?',
      lead: canSkip,
      points: [],
      end: justCancel,
      doneTitle: 'Your subscription has been cancelled.',
      done,
    },
    wineCellaro: {
      question: 'Looking to cancel your Wine Cellaro subscription?',
      lead: 'You call the shots, #firstName. Did you know you can...',
      points: [
        bottles,
        skip,
        'Change how often we ship your cases to make Wine Cellaro work for you',
      ],
      end: justCancel,
      doneTitle: 'Your subscription has been cancelled.',
      done: "All done, #firstName. We've cancelled your Wine Cellaro subscription. You're more than welcome to place a bespoke order whenever you like but we won't send you our hand-picked selections anymore.",
    },
    other: {
      question: undefined,
      lead: undefined,
      points: [],
      end: undefined,
      doneTitle: 'Your subscription has been cancelled.',
      done,
    },
  },
  why: "We'd love to know how we can do better, so please let us know why you decided to cancel.",
  reason: 'Reason',
  submit: 'Submit feedback',

  /** The texts of the sheet for cancelling, which opens from a subscription's row. */
  sheet: {
    heading: "Sorry to hear that, #firstName.\nDid you know you're in control?",
    lead: "It's your case so you call the shots.\nYou decide:",
    points: [
      'How often you receive a case',
      'How many bottles are headed your way',
      "If it's not the right time for a delivery, you can skip this one and we'll email you again when the next one's due.",
    ],
    text: "So if you want to skip your next case, look out for an email from us when the wine's landed in the warehouse - and pop us a quick reply to tell us you don't want it.\n\nIf you just want to tweak your delivery to make it perfect tap 'Adjust settings' below, or you can still cancel - we won't be offended.",
    adjust: 'Adjust settings',
    done: 'Your reserve case has been cancelled #firstName.',
    sorry:
      "We're sorry to see you go. If you change your mind at any point, you know where we are!",
    search: "If you're in search of a new favourite, {tap here} to browse the wines",
    thanks: 'Great thanks',
  },
};
