import { fonts } from '../../../app_theme_data';
import { withBreaks } from './address_breaks';
import { textSize } from './text_size';

const [roboto, montserrat] = [{ fontFamily: fonts.roboto }, { fontFamily: fonts.montserratBold }];
const longWord = 'Trockenbeerenauslese';

test.each([
  ['a heading as designed', 1, { ...montserrat, fontSize: 24 }, 'Reset password', 24],
  ['small text even smaller', 0.8, { ...roboto, fontSize: 10 }, 'Home', 8],
  ['body text at twice its size', 2, { ...roboto, fontSize: 16 }, 'The slope of red clay', 32],
  ['a heading, which grows less', 2, { ...montserrat, fontSize: 24 }, 'Reset password', 40],
  [
    'a long word just small enough to fit',
    2,
    { ...roboto, fontSize: 16 },
    `Riesling ${longWord}`,
    23,
  ],
  [
    'wide letters small enough to fit',
    2,
    { ...montserrat, fontSize: 18 },
    'Recommended for you',
    33,
  ],
  ['capitals small enough to fit', 2, { ...roboto, fontSize: 16 }, 'MASTERCARDHOLDER', 24],
  ['hyphenated words at full size', 2, { ...roboto, fontSize: 16 }, 'Châteauneuf-du-Pape', 32],
  ['an email address', 2, { ...roboto, fontSize: 16 }, withBreaks('emma.harding@example.com'), 32],
  ['the smallest size for any word', 1, { ...roboto, fontSize: 16 }, longWord.repeat(4), 12],
])('draws %s, at a text scale of %s', (_rule, textScale, style, text, expected) => {
  const bounds = { textScale, width: 272 };
  expect(Math.floor(textSize(style, text, bounds) * textScale)).toBe(expected);
});
