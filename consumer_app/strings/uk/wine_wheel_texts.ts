export const wineWheelTexts = {
  groups: { other: 'Other', reds: 'Reds', whites: 'Whites' },

  /** Describes the customer's opinion of a style to screen readers. */
  opinions: {
    love: '#style: loved',
    like: '#style: liked',
    notSure: '#style: not sure',
    hate: '#style: not liked',
    unknown: '#style: not rated yet',
  },
  /** Describes the whole wheel to screen readers. */
  wheel: 'Wine wheel. #opinions.',
  allLoved: 'Loved: #styles',
  allLiked: 'Liked: #styles',
  noneLiked: 'No style is liked yet',

  title: 'My wine profile',
  tapASegment: 'Tap a segment to learn more.',
  edit: 'Edit my profile',

  mixYourCase: 'Mix your case',

  honestly: 'Honestly?',
  weDontKnow: "We just don't know",
  tellUs:
    'Do you love a sumptuous smooth Rioja or daydream about a cool crisp Sauvignon? We need you to tell us before we can create your very own Tavir Wine profile.',
  comeBack: 'Try a few more wines, tell us if they go down smoothly and pop back soon.',
  takeTheQuiz: 'Take the quiz',

  okThanks: 'Ok, thanks',
  shop: 'Shop #styles',
  lookFor: 'Look for these ',
};
