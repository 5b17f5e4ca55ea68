import { FlatProfile } from '../../model/wine_profile/flat_profile';
import { StylePreference } from '../../model/wine_profile/preferences';
import { ratedStyles } from '../../model/wine_profile/style_questions';
import { WineStyle } from '../../model/wine_profile/wine_style';
import { splitForTaste } from './taste_split';
import { definedItems } from '../../shared/defined_items';

const { hate, like, love, notSure } = StylePreference;
const { BigRed, CrispWhite, FruityRed, FruityWhite, Rose, SmoothRed, Sparkling } = WineStyle;

const tasteWhere = (
  preferences: Partial<Record<WineStyle, StylePreference>>,
  otherPreference: StylePreference | undefined = notSure,
) =>
  Object.assign(new FlatProfile(), {
    stylePreferences: new Map(
      ratedStyles.map((style) => [style, preferences[style] ?? otherPreference]),
    ),
  });

const sendsYou = "Sign up for Wine Cellaro and we'll send you:";

test.each([
  [
    'loved, liked and hated styles',
    { [SmoothRed]: love, [CrispWhite]: love, [Rose]: like, [BigRed]: hate, [FruityRed]: hate },
    [
      sendsYou,
      'Lots of {Smooth Reds} & {Crisp Whites}',
      'These, along with the other styles',
      'A smattering of {Rosés}',
      'Variety is the spice of life! We’ll keep things fresh with bottles of {Rosés} as well',
      "We'll never send you any {Big Reds}",
      'Of course, we’ll never darken',
    ],
  ],
  [
    'one loved and several liked styles',
    { [Sparkling]: love, [FruityRed]: like, [BigRed]: like, [FruityWhite]: like },
    [
      sendsYou,
      'Lots of {Sparkling Wines}',
      'We’ll make sure we build your cases around your favourite style',
      'A smattering of {Big Reds} & {Fruity Whites}',
      'Variety is the spice of life! We’ll keep things fresh with bottles from styles you like',
    ],
  ],
  [
    'two liked styles',
    { [Rose]: like, [SmoothRed]: like },
    [
      sendsYou,
      'Plenty of {Smooth Reds} & {Rosés}',
      'Looks like you don’t have any styles you love yet Emma. If you’re not sure',
    ],
  ],
  [
    'four liked styles',
    { [Rose]: like, [SmoothRed]: like, [CrispWhite]: like, [BigRed]: like },
    [sendsYou, 'Plenty of {Big Reds}, {Crisp Whites} & {Smooth Reds}', 'Looks like you don’t'],
  ],
  [
    'only hated and unsure styles',
    { [Rose]: hate },
    ['We hope you sign up for Wine Cellaro Emma', 'Looking at the answers to our quiz'],
  ],
])('describes the wines for a customer with %s', (_, preferences, expected) => {
  const { heading, help, rows } = splitForTaste(tasteWhere(preferences), 'Emma');
  const texts = [heading, help?.text, ...rows.flatMap(({ text, title }) => [title, text])];
  expect(definedItems(texts)).toEqual(expected.map((text) => expect.stringContaining(text)));
});

test('suggests no wines if the customer hates every style', () => {
  const { heading, rows } = splitForTaste(tasteWhere({}, hate), 'Emma');
  expect([heading, rows]).toEqual(['Oh no, it looks like you hate wine!', []]);
});

test('leaves no gap in the texts if the customer’s name is unknown', () => {
  expect(splitForTaste(tasteWhere({})).heading).toBe('We hope you sign up for Wine Cellaro');
  expect(splitForTaste(tasteWhere({ [Rose]: like })).rows[0]?.text).toContain('love yet. If');
});
