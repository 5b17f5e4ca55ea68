/**
 * Tells customers after the quiz which wines they would get in their cases. `#styles` is replaced by the names of wine
 * styles, which are highlighted.
 */
export const tasteSplitTexts = {
  weWillSend: "Sign up for Wine Cellaro and we'll send you:",
  lots: {
    title: 'Lots of #styles',
    one: 'We’ll make sure we build your cases around your favourite style so you’ve plenty of guaranteed winners in every case.',
    several:
      'These, along with the other styles you told us you love, are the core wines we’ll build your cases around.',
  },
  aSmattering: {
    title: 'A smattering of #styles',
    one: 'Variety is the spice of life! We’ll keep things fresh with bottles of #styles as well as ones you’re not sure about yet - don’t forget we’ll refund you for anything we send that doesn’t hit the spot so you can experiment risk-free.',
    several:
      'Variety is the spice of life! We’ll keep things fresh with bottles from styles you like as well as ones you’re not sure about yet - don’t forget we’ll refund you for anything we send that doesn’t hit the spot so you can experiment risk-free.',
  },
  plenty: {
    title: 'Plenty of #styles',
    text: 'Looks like you don’t have any styles you love yet #name. If you’re not sure what really floats your boat yet that’s no problem. Wine Cellaro learns what you like and what you don’t  - we’ll refund you for anything we send that doesn’t hit the spot so you can experiment risk-free. Just drink, rate, and relax as Wine Cellaro does the hard work for you.',
  },
  never: {
    title: "We'll never send you any #styles",
    text: 'Of course, we’ll never darken your door with wines from any of the styles you’ve told us you don’t enjoy.',
  },
  hatesWine: {
    heading: 'Oh no, it looks like you hate wine!',
    text: 'From what you told us it looks like you don’t like any of our wine styles. If you didn’t get on with our quiz and would rather speak to a friendly human about your perfect case you can get in touch ',
  },
  isNotSure: {
    heading: 'We hope you sign up for Wine Cellaro #name',
    text: 'Looking at the answers to our quiz it looks like you’re really not sure which wines are going to float your boat. That’s ok, Wine Cellaro learns what you like and what you don’t as you go along so we’ll send you a box to get you going and your ratings will shape your cases in the future.\n\nAlternatively, if you’d prefer to speak to a friendly human about your perfect case you can get in touch ',
  },
  here: 'here',
};

export const quizResultsTexts = {
  title: 'My Profile',
  yourWineProfile: 'Your Wine Profile',
  thanks: 'Thanks for taking our quiz!',
  explore: 'Explore your wine profile and learn more about your preferences.',
  nextStep: 'NEXT STEP',
  ready: 'Ready to see your perfect case #name?',
  justTellUs:
    'Now we know you a little better, Wine Cellaro can mix you a case of wine that’s perfectly matched to your preferences. Just tell us how many bottles, how often you need them and what you like to spend and we’ll do the rest.',
  seeMyMatches: 'See my matches',
  retake: 'Retake the quiz',
};
