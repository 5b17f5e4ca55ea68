import { harvestFilm } from '../uploads/uploads.ts';
import type { WallKind } from '../walls/wall_post.ts';
import { fans } from './fans.ts';
import type { Opinion } from './opinions.ts';
import { cutText, smallTalk, storyText, wholeText } from './wall_texts.ts';
import { rowsOf } from './words.ts';

export interface SeedPost {
  /** The wall on which the post is, such as "winemaker/marisol-vega". By default, the demo customer's own wall. */
  on?: `${WallKind}/${string}`;
  by: string;
  /** The text as the author has typed it. HTML if `isHtml` is set. */
  text: string;
  /** Set for posts by the shop's staff, who write HTML in the website's editor. */
  isHtml?: boolean;
  photos?: string[];
  film?: { files: string; thumbnail: string };
  rating?: Opinion;
  likes?: number;
  /** True if the demo customer likes this post. */
  isLiked?: boolean;
  replies?: [by: string, text: string][];
  isPinned?: boolean;
  /** True if this post is one of the demo customer's favourites. */
  isFavourite?: boolean;
  isMuted?: boolean;
}

const emma = 'emma-harding';

/** A photo that is missing from the file store. */
export const lostPhoto = 'lost.jpg';

const pickingPhoto = (index: number) => `picking-${index + 1}.jpg`;

export const seedPosts: SeedPost[] = [
  {
    by: 'margaret-pell',
    text: 'Thank you for the loan of the decanter, dear. It is in the post & in one piece.',
  },
  {
    on: 'winemaker/marisol-vega',
    by: 'marisol-vega',
    text: 'Picking began at five this morning. Here are ten seconds of quiet before the tractor. The Garnacha is small, dark and in a very good mood.',
    film: { files: `harvest.webm|${harvestFilm}`, thumbnail: 'harvest' },
    likes: 128,
    isLiked: true,
    replies: [
      [emma, 'I can smell it from here. Save me a row!'],
      ['marisol-vega', 'Row 14 is yours. Bring boots.'],
      ['margaret-pell', 'Is that the dog from the label?'],
    ],
  },
  {
    by: emma,
    text: wholeText,
    likes: 1,
    replies: [['jeanne-roquebert', 'Maman says: sing louder.']],
  },
  { by: emma, text: cutText, photos: ['box-three.jpg'] },
  {
    on: 'group/bath-corkscrews',
    by: 'grace-holloway',
    text: 'Thursday, half past seven, at mine. Bring a bottle that you can’t pronounce.\nDirections: https://www.tavirwines.example/groups/bath-corkscrews',
    isMuted: true,
    replies: fans
      .slice(0, 34)
      .map(({ firstName, urlString }, index) => [
        urlString,
        index % 4 === 0 ? `${firstName} plus one, please.` : 'I’m in 🍷',
      ]),
  },
  {
    by: 'ravi-chandrasekaran',
    text: 'Nine bottles, nine photos, one very patient photographer.',
    photos: Array.from({ length: 9 }, (_, index) => pickingPhoto(index)),
    likes: 7,
  },
  {
    on: 'product/marisol-vega-garnacha-2023',
    by: emma,
    text: 'Cherries, warm stones, and then you notice that the bottle is empty.',
    rating: { rating: 5, sliderRating: 4.5 },
    likes: 2,
    isFavourite: true,
  },
  {
    by: 'oliver-brandt',
    text: 'House rules, for everybody who is new here: be kind, post pictures, and never apologise for liking rosé. All else is on <a href="https://www.tavirwines.example/help" target="_blank">our help page</a>.',
    isHtml: true,
    isPinned: true,
    likes: 41,
  },
  {
    on: 'pitch/640',
    by: emma,
    text: 'In for a case. Who else? We only need eleven more and it drops by two pounds.',
  },
  {
    by: 'priya-nair',
    text: 'There was a photo of my supper here. Supper won.',
    photos: [lostPhoto],
  },
  {
    on: 'winemaker/jeanne-roquebert',
    by: 'jeanne-roquebert',
    text: 'The new barrels have come, and nobody can lift them. A film follows as soon as it has been cut.',
    film: { files: 'barrels.webm|barrels.ogv', thumbnail: 'barrels' },
  },
  { by: emma, text: storyText, likes: 19, photos: ['cellar.jpg', 'back-step.jpg'] },
  {
    by: 'samuel-whitlock',
    text: 'www.tavirwines.example has the map, and I have the car. Write to samuel.whitlock@example.com if you want to come along.',
  },
  { by: 'hannah-birch', text: '🍇🍇🍇', likes: 300 },
  {
    on: 'group/book-club-mostly',
    by: 'cerys-blackwood-fitzgerald',
    text: 'Chapter four. Everybody dies, and nobody has had a drink. Discuss.',
    likes: 5,
  },
  ...rowsOf(smallTalk).map(([by = '', text = '']) => ({ by, text })),
  {
    on: 'customer/orlo-brightwell',
    by: 'orlo-brightwell',
    text: 'Thirty-one samples before lunch, and one that I would walk home for. It is in the next case.',
    likes: 88,
    replies: [
      ['agnes-abernethy', 'Which one? Which one?'],
      ['priya-nair', 'He never tells. We have tried cake.'],
    ],
  },
  {
    on: 'customer/margaret-pell',
    by: 'priya-nair',
    text: 'Happy birthday, Margaret! The fizz is from all of us.',
    replies: [['margaret-pell', 'Was from all of you. It has gone.']],
  },
  // Isla Moncrieff's wall has only a few posts, so that they fit on one page.
  {
    on: 'customer/isla-moncrieff',
    by: 'priya-nair',
    text: 'Happy birthday, Isla! The corkscrew is from all of us.',
    replies: [['isla-moncrieff', 'It fits nothing. I love it.']],
  },
];
