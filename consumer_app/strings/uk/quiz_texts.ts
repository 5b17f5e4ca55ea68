import { QuizKey, QuizType } from '../../model/wine_profile/quiz';

const oldOrNewWorld =
  'Old World wines tend to be more elegant and restrained whereas bottles from the New World are often more fruity and bold. Don’t worry though, this is just a general trend - we’ll still recommend wines from all over when we think you’re going to love them.';
const budget =
  "To get things right we need to know your budget. You'll get cheaper and more expensive bottles in every case so you'll have a mix of weekday sippers and posh kit for special occasions.";

/** The texts of a question. Words in braces are highlighted. */
interface QuestionTexts {
  /** The kind of wine that the question is about, for a label such as "YOUR RED WINE". */
  readonly about?: string;
  readonly title?: string;
  readonly questionText?: string;
  readonly prompt?: string;
  readonly explanation?: string;
}

export const questionTexts: Readonly<Record<QuizKey, QuestionTexts>> = {
  [QuizKey.expertLevel]: {
    title: 'Ok #name, a starter for ten...\nTell us how much do you know about wine?',
    explanation:
      'We believe wine is for everyone. Whether you’re a self confessed wine nerd or an enthusiastic amateur *hic* we’ve got wines for you.',
  },
  [QuizKey.bottlesPerWeek]: {
    title: 'How many bottles of wine does your household need each week?',
    explanation:
      'We know what you like but not how much you need! You can change your settings anytime so don\'t worry if the real answer is "it depends who\'s visiting!".',
  },
  [QuizKey.usualSpend]: {
    title: 'What do you usually spend on a bottle of wine?',
    explanation: budget,
  },
  [QuizKey.specialSpend]: { title: 'How about for a special occasion?', explanation: budget },
  [QuizKey.adventurous]: {
    title: 'How adventurous are you with wine?',
    explanation:
      "Everyone's different, if you're adventurous we'll go out of our way to find quirky wines that you'll want to crack out for that one friend who's a total wine buff. If not? We'll stock your wine rack with familiar favourites in styles you've told us you love.",
  },
  [QuizKey.red]: {
    title: 'Do you like {Red Wine}?',
    explanation:
      'We want to make sure we’re only sending you wines you’ll love. Once we know what styles you’re into, we’ll do the rest.',
  },
  [QuizKey.redBig]: {
    about: 'red wine',
    questionText:
      'Imagine a wine that’s full-bodied and bold - the kind that’s perfect with a hearty stew. Something like an Australian Shiraz or Appassimento. Does that sound like your cup of tea?',
    explanation:
      'If this wine is your thing, you’re going to like bottles in our {Big Red} category. They’re full-bodied wines with oodles of jammy fruit.',
  },
  [QuizKey.redSmooth]: {
    about: 'red wine',
    questionText:
      'How about a red wine that’s smooth and mellow, something like a classic Rioja or Chianti - is that something you’d choose?',
    explanation:
      'This question will let us know if {Smooth Reds} are going to float your boat. These wines are made silky with oak ageing - very fancy!',
  },
  [QuizKey.redFruity]: {
    about: 'red wine',
    questionText:
      'What about a fruity red wine? Something bursting with berry flavours like an easy drinking Merlot, New Zealand Pinot Noir or Beaujolais?',
    explanation:
      'This question will let us know if {Fruity Reds} are your jam. These are easy drinking wines perfect for a night in on the sofa, they’ve got lots of soft, juicy fruit flavours.',
  },
  [QuizKey.redVariant]: {
    about: 'red wine',
    questionText:
      'Last question about red wine... Do you usually prefer wines from the “Old World” (Europe) or the “New World” (everywhere else)?',
    explanation: oldOrNewWorld,
  },
  [QuizKey.rose]: {
    title: 'So, what are your feelings about {Rosé}?',
    explanation:
      'We need to know whether to suggest these refreshing styles – you might like to give them a try, or avoid them altogether.',
  },
  [QuizKey.roseVariant]: {
    about: 'rosé',
    questionText:
      'Tell us more, do you prefer your Rosé juicy with lots of flavour or something that’s pale and crisp?',
    explanation:
      'There are loads of different styles of {Rosé} - you might love them all or have specific preferences. This question means we’ll be thinking pink in just the right way.',
  },
  [QuizKey.white]: {
    title: 'So how about {White Wine}?',
    explanation:
      'If you’re not a white wine person then it doesn’t matter how good the bottles we recommend are - they won’t be right. We need to know what you like to ensure our recommendations are perfect.',
  },
  [QuizKey.whiteCrisp]: {
    about: 'white wine',
    questionText:
      'Let’s talk specifics, imagine a wine that’s light and fresh. Something crisp like Picpoul or Chablis - is that your thing?',
    explanation:
      'If this wine is your thing, you’re going to like bottles in our {Crisp White} category. These guys are easy drinking with just the right balance of freshness and flavour.',
  },
  [QuizKey.whiteFruity]: {
    about: 'white wine',
    questionText:
      'Ok, how about a zingy white with loads of tropical fruit flavours, something like a New Zealand Sauvignon Blanc or Albariño?',
    explanation:
      'If this wine sounds good, you’re a {Fruity White} person. These wines are refreshingly tropical with loads of grapefruit and passion fruit flavours.',
  },
  [QuizKey.whiteRich]: {
    about: 'white wine',
    questionText:
      'Interesting, how do you feel about oaky indulgent white wines? Something like a buttery chardonnay or a white Burgundy?',
    explanation:
      'If this wine is you’re thing, you’re going to like bottles in our {Rich White} category. Unashamedly oaky and indulgent these wines are great with creamy dishes like stroganoff.',
  },
  [QuizKey.whiteSweet]: {
    about: 'white wine',
    questionText:
      'Staying on a divisive theme, how do you feel about whites with a touch of sweetness like Moscato or Vouvray?',
    explanation:
      "If this wine is for you then you'll like our {Sweet White} bottles. Gently sweet with balanced acidity these wines are perfect for sipping in the sunshine.",
  },
  [QuizKey.whiteVariant]: {
    about: 'white wine',
    questionText:
      'Last question about white wine… do you usually prefer wines from the “Old World” (Europe) or the “New World” (everywhere else)?',
    explanation: oldOrNewWorld,
  },
  [QuizKey.sparkling]: {
    title: 'What about {Sparkling Wine}?',
    explanation:
      '{Sparkling Wine} isn’t for everyone but if it’s your thing we’ll make sure we recommend our best bottles to you.',
  },
  [QuizKey.sparklingVariant]: {
    about: 'sparkling wine',
    questionText: 'When you’re choosing a bottle of bubbly do you prefer Champagne or Prosecco?',
    explanation:
      'Now we know you’re a fan of {bubbles} we want to make sure we’re sending you exactly what you love.',
  },
  [QuizKey.dessertFortified]: {
    questionText:
      'Last but not least, how about Dessert Wine and Port? Have you been known to crack open a bottle to finish off a dinner party in style?',
    explanation:
      'We need to know whether to let you know about {Dessert & Fortified} wines that we think you’ll enjoy.',
  },
  [QuizKey.dessertFortifiedVariant]: {
    about: 'dessert wine',
    questionText:
      'When you’re choosing a sticky wine to finish off your meal do you go for a fortified wine like port or a late harvest sweet wine like muscat?',
    explanation:
      "Now we know you're a fan of {something sweet} to finish off your meal we want to make sure we’re recommending exactly the right bottles.",
  },
  [QuizKey.profilePoll]: {
    title: 'Thanks for taking our quiz!',
    prompt: 'Is there anything we didn’t ask you that you think we ought to know?',
  },
  [QuizKey.settingsQuizEnd]: { title: 'Thanks #name!' },
};

export const answerTexts = {
  style: { love: 'Love it', like: 'Like it', hate: 'Hate it', notSure: "I'm not sure" },
  expertLevel: {
    low: "I just buy whatever's on special offer",
    medium: 'I ask friends or staff for recommendations',
    high: 'I read about wine and do my research',
    none: 'None of the above',
  },
  bottles: '#count bottle#plural per week',
  spend: { eight: 'About £8', ten: 'About £10', twelve: 'About £12', more: 'Over £15' },
  adventurous: {
    safe: 'I stick to what I know',
    comfortZone: 'I step outside my comfort zone every now and then',
    tryNew: 'I like to try new things',
    adventurous: 'The more off the beaten track the better!',
  },
  world: {
    classic: 'Old World all the way',
    modern: 'New World is best for me',
    both: 'I like wines from all over',
    unsure: 'I’ve no idea what you’re talking about',
  },
  rose: {
    classic: 'Pale and crisp is best for me',
    modern: 'The juicier the better',
    both: 'It all sounds delicious',
    unsure: "I'm not sure",
  },
  sparkling: {
    modern: 'Prosecco only for me',
    classic: 'Nothing but Champagne',
    both: 'I like both!',
    unsure: "I'm not sure",
  },
  dessert: {
    modern: 'Dessert wine only please',
    classic: 'Just Port for me',
    both: 'I like both!',
    unsure: 'I don’t know what you’re talking about',
  },
};

export const quizTexts = {
  profileQuiz: 'Profile Quiz',
  settingsQuiz: 'Settings Quiz',
  progress: 'Answered so far',
  previous: 'Prev',
  skip: 'Skip',
  finishLater: 'Finish later',
  yourAnswer: 'Your answer',
  pollHint: 'Tell us anything about your wine loves, likes and dislikes...',
  settingsIntroduction: 'Great, just tell us three things\nand we’ll show you your matches.',
  ownedBy: "#firstName's",
  yours: 'Your',
  finish: {
    [QuizType.editProfile]: 'See my subscriptions',
    [QuizType.wineCellaroSignupProfile]: 'See my results',
    [QuizType.wineCellaroSignupSettings]: 'See my matches',
  },
};
