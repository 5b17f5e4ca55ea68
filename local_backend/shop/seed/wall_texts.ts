/** Returns the text with exactly `length` letters: adds "x" at the end, or cuts the end off. */
const withLength = (length: number, text: string): string =>
  `${text} `.padEnd(length, 'x').slice(0, length);

const harvest =
  'We drove down on the Friday with two children, one dog and no plan. By Saturday lunch we were picking: my husband in his good shoes, the dog in the Mourvèdre. Nobody tells you about the wasps. Nobody tells you about the supper either, thirty of us at one table, last year’s wine in jugs, and Jeanne’s mother singing something that made the men look at their plates. We go back in May.';

const thanks =
  'A thank you to whoever packed box 3 of our order. The courier dropped it off the kerb, reversed a little, and thought it best to tell me all about it. I opened it on the kitchen floor with a mop ready. Twelve bottles, not a scratch, and in the middle a note in blue biro: “Don’t shake the Pet Nat”. I have framed the note. The Pet Nat has been resting since, and so have I. You are good people.';

/**
 * `wholeText` is the longest text that a wall shows in full. `cutText` is one letter longer, so a wall only shows its
 * beginning.
 */
export const wholeText = withLength(400, harvest);
export const cutText = withLength(401, thanks);

export const storyText = `Right. The great cellar clear-out of ${new Date().getFullYear()}, in order of regret.

1. A magnum that I had been “saving”. Vinegar. Beautiful, expensive vinegar.
2. Six bottles with no labels, thanks to the flood. Four were superb and I will never know what they were.
3. A Bacchus from the year we got married. We opened it on the back step with fish and chips, out of the good glasses, and it was so alive that neither of us said anything for a while 🥂🍟

So here is the lesson, if you want one: stop saving it. The occasion is Tuesday. Ask the neighbour round, the one with the drill. Open the thing.

If anybody wants to know how to tell a tired wine from a sleepy one, there is a good page on it at https://www.tavirwines.example/help and Nuria answers questions here on her own wall, which still amazes me.`;

/** Short posts for the demo customer's wall: the author's `urlString`, and the text. */
export const smallTalk = `
  margaret-pell | Does anybody else decant straight into the teapot?
  ravi-chandrasekaran | Twelve people, one corkscrew, zero working ovens. Best birthday yet.
  grace-holloway | That Shiraz has no business being this good with beans on toast.
  priya-nair | My book club has officially stopped pretending about the books.
  oliver-brandt | Your parcel leaves today, Emma. I have put the Cinsault the right way up myself.
  emma-harding | Note to self: two glasses is the right number of glasses.
  samuel-whitlock | Cold, wet, February. Opened something from Sicily and stood near the radiator.
  hannah-birch | Is it rude to bring your own bottle to a wine bar? Asking for tonight.
  margaret-pell | The vicar liked it. The vicar liked it twice.
  tom-ashdown | Frost last night. We lit the candles at three and saved the Bacchus.
  grace-holloway | Corked! First one in years. A refund was in my account before I had finished moaning.
  emma-harding | Found a half bottle behind the flour. This is what winning feels like.
  priya-nair | Goes with dhal. Goes with samosas. Goes, full stop.
  ravi-chandrasekaran | Does the Sunday delivery still exist or did I dream that?
  isla-moncrieff | The ferry was late, the wine was not. Orkney thanks you.
  samuel-whitlock | Trying the no-added-sulphites one tonight. Will report back if I can still type.
  emma-harding | My sister says it tastes “purple”. She isn’t wrong.
  hannah-birch | Three stars from my dad, who gives nothing three stars.
  margaret-pell | One for the sauce, one for the cook. The sauce can wait.
  oliver-brandt | We tried forty samples on Monday. Four are coming to the shop. You’re welcome.
  grace-holloway | Camping, plastic cups, no regrets.
  priya-nair | Whoever recommended it with rhubarb crumble: I owe you.
  ravi-chandrasekaran | Can confirm it survives a night in the car boot.
  emma-harding | Bath is flooded again, but the cellar is on the second floor. Planning.
  samuel-whitlock | Bought it for the label. Stayed for everything else.
  hannah-birch | It has legs. I don’t know what that means, but they are long.
  margaret-pell | My late husband would have called this “perfectly acceptable”. High praise.
  tom-ashdown | First bottles of the new vintage are labelled. By hand, and it shows.
`;
