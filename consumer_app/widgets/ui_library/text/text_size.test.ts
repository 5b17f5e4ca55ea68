import { fonts } from '../../../app_theme_data';
import { withBreaks } from './address_breaks';
import { textSize } from './text_size';

const [roboto, montserrat] = [{ fontFamily: fonts.roboto }, { fontFamily: fonts.montserratBold }];
const longWord = 'Trockenbeerenauslese';

test.each([
  ['as designed', 1, { ...montserrat, fontSize: 24 }, 'Reset password', 24],
  ['as small as the customer likes', 0.8, { ...roboto, fontSize: 10 }, 'Home', 8],
  ['twice as large', 2, { ...roboto, fontSize: 16 }, 'The slope of red clay', 32],
  ['a heading, which grows less', 2, { ...montserrat, fontSize: 24 }, 'Reset password', 40],
  ['a word that just fits', 2, { ...roboto, fontSize: 16 }, `Riesling ${longWord}`, 23],
  ['a heading with wide letters', 2, { ...montserrat, fontSize: 18 }, 'Recommended for you', 33],
  ['a word in capitals', 2, { ...roboto, fontSize: 16 }, 'MASTERCARDHOLDER', 24],
  ['words joined by hyphens', 2, { ...roboto, fontSize: 16 }, 'Châteauneuf-du-Pape', 32],
  ['a mail address', 2, { ...roboto, fontSize: 16 }, withBreaks('emma.harding@example.com'), 32],
  ['never too small to be read', 1, { ...roboto, fontSize: 16 }, longWord.repeat(4), 12],
])('%s, at a text size of %s', (_rule, textScale, look, text, drawn) => {
  const room = { textScale, width: 272 };
  expect(Math.floor(textSize(look, text, room) * textScale)).toBe(drawn);
});
