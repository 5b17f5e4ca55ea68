export const vellaraTexts = {
  title: 'Vellara',
  club: 'THE TAVIR VELLARA',
  invitation: 'Would you like a regular supply of our finest wines?',
  join: 'Join our Vellara and get exclusive access to some seriously special bottles, made by some of the most talented winemakers on the planet.',
  joinOur: 'JOIN OUR VELLARA',
  howItWorks: "Here's how it works:",
  points: [
    {
      text: 'You’ll get 6 fine wines delivered to your door every quarter, for just £99.99 (that’s under £17 a bottle!)',
    },
    {
      text: 'I’ll gear you up with tasting notes for each wine, so you know exactly what you’re drinking',
    },
    {
      text: 'You’ll come on the journey with me. I’ll give you updates on my finds in the Vellara group, and host exclusive virtual tastings when each case launches.',
    },
  ],
  nextCase: 'The next case is due ',
  nextCaseDate: '#date.',
  countMeIn: 'Count me in',
  postscript:
    'PS. All of our Vellara wines come with a 100% no quibble refund guarantee and you can cancel your membership at any time, no probs.',

  thanks: 'Thanks for joining',
  subscriptionSummary: 'We’ll send you 6 bottles of fine wine every 3 months for £99.99',
  followOrlo: 'Follow Orlo our resident Telmira',
  keepUp: 'Keep up to date with the Tavir Master',
  needWine: 'Need wine now?',
  explore: 'Explore our range of hand-picked fine wines.',
  viewFineWines: 'View fine wines',
};

/** Orlo, the wine director, introduces the Vellara subscription. */
export const vellaraLetter = {
  greeting: 'Hello #name,',
  aboutOrlo: [
    'My name is Orlo and I’m Tavir’s Wine Director, but I’m better known as the ‘Brevant’. One of the highlights of my job is to scout stand-out wines from around the globe for our Vellara members.',
    'I’ve been a sommelier for a celebrity chef, serving celebrities and royalty, but also everyday people like you. So I know what people tend to like, and what is just over-priced silliness.',
    'My favourite part of my job is making people happy by bringing them wines which are easy to appreciate. Wines that are refreshing on a hot day or comforting on a cold evening. However, it’s when you push your own boundaries a little that you can discover the next level of wine appreciation.',
    'This is why we created the Vellara. I’d love you to put your trust in me to introduce you to some wines you may not have selected yourself, but which will take you on a new journey. And of course, if you don’t like any of them, the refund is yours.',
  ],
  whatIsFine:
    'So what makes a ‘Fine Wine’? I guess it’s subjective, but basically it’s a wine with:',
  fineWines: [
    { text: 'Extra charm. They have a wider spectrum of flavour and character.' },
    {
      text: 'Balance, Length, Intensity, Complexity. BLIC is the acronym I used when doing blind tastings for the Telmira exam.',
    },
    { text: 'The potential to age, though not all benefit from ageing.' },
  ],
  closing: [
    'I source these wines from both new and undiscovered winemakers at wine fairs, and also from our existing Tavir winemakers where we commission them to make their greatest wine with us.',
    'So, if pushing your boundary to widen your wine experience sounds good to you, then I’d love for you to join the club.',
    'Cheers,',
  ],
  signature: 'Orlo, Brevant',
};
