import { Product } from '../../model/product/product';
import { WineProfile } from '../../model/wine_profile/wine_profile';
import '../../testing/back_end';
import { matchSentence } from './match_sentence';

const likes = (score: number | null) =>
  WineProfile.fromJson({ RED: { RED_BIG: score && { CLASSIC: score, MODERN: score } } });

test.each([
  [0.75, 'like', likes(2), '75% match for you, because you love big reds.'],
  [0.6, 'like', likes(1), '60% match for you, because you like big reds.'],
  [0.75, 'like', likes(-1), "75% match for you, although you don't like big reds."],
  [0.75, 'like', likes(null), "75% match for you, although you don't like big reds."],
  [0.4, 'dislike', likes(1), '40% match for you, although you like big reds.'],
  [0.4, 'dislike', likes(-1), "40% match for you, because you don't like big reds."],
  [0.6, 'maybe', likes(2), "It's a big red wine."],
  [undefined, 'like', likes(2), "It's a big red wine."],
  [0.75, 'like', undefined, "It's a big red wine."],
])(
  'describes how well a wine with a score of %s and the verdict "%s" matches the taste of the customer, if that is known',
  (recommendationScore, likeThis, profile, sentence) => {
    const wine = Product.fromJson({ wineStyle: 'Big Red', recommendationScore, likeThis });
    expect(matchSentence(wine, profile)).toBe(sentence);
  },
);
