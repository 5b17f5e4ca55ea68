import { render } from '@testing-library/react-native';
import { WallPostBloc } from '../../blocs/wall_post_bloc';
import { WallPost } from '../../model/wall_posts/wall_post';
import { scriptedBackEnd } from '../../testing/back_end';
import { textOnScreen } from '../../testing/text_on_screen';
import { WallPostWidget } from './wall_post_widget';

const words = 'Cherries and stones. ';
const textOf = (length: number) =>
  words
    .repeat(30)
    .slice(0, length - 1)
    .padEnd(length, 'x');
const photo = { mediaType: 'IMAGE', mediaId: 'cellar.jpg' };
const film = (files: string) => ({ mediaType: 'VIDEO', mediaId: files, videoThumbnailId: 'still' });

const buttons = ['Like', 'Reply', 'More'];
const noReactions = ['0 likes', '0 replies', ...buttons];

beforeEach(() => void scriptedBackEnd({}));

const show = (post: object) =>
  render(
    <WallPostWidget
      post={WallPost.fromJson({
        id: 1,
        posterName: 'Ann',
        posterUrl: 'ann',
        urlString: 'ann',
        ...post,
      })}
      bloc={new WallPostBloc()}
      showWherePosted
    />,
  );

test.each([
  [
    'a text without its markup',
    { comment: 'Hello &amp; <b>welcome</b>' },
    ['Ann', 'Hello & welcome', ...noReactions],
  ],
  [
    'the longest text that is not shortened',
    { comment: textOf(400) },
    ['Ann', textOf(400), ...noReactions],
  ],
  [
    'the beginning of a longer text',
    { comment: textOf(401) },
    ['Ann', `${textOf(401).slice(0, 350).trimEnd()}...`, 'See more', ...noReactions],
  ],
  [
    'the most lines that are not shortened',
    { comment: `Hi${'<br />Hi'.repeat(11)}` },
    ['Ann', `Hi${'\nHi'.repeat(11)}`, ...noReactions],
  ],
  [
    'the beginning of a text with more lines',
    { comment: `https://a.example${'<br />\u2028Hi'.repeat(170)}` },
    ['Ann', 'a.example', `${'\n\u2028Hi'.repeat(4)}...`, 'See more', ...noReactions],
  ],
  [
    'markup that a customer has typed',
    { comment: '&lt;a href="https://evil.example"&gt;tavir.example&lt;/a&gt;' },
    ['Ann', '<a href="https://evil.example">tavir.example</a>', ...noReactions],
  ],
  [
    'the name of the wall for a post on another wall',
    {
      comment: 'Hi',
      posterAccountType: 'Winemaker',
      type: 'group',
      urlString: 'bath',
      wallName: 'Bath',
    },
    ['Ann', 'Winemaker', 'Posted to', 'Bath', 'Hi', ...noReactions],
  ],
  [
    'one like and one reply',
    { comment: 'Hi', likes: 1, liked: true, replyCount: 1 },
    ['Ann', 'Hi', '1 like', '1 reply', 'Unlike', 'Reply', 'More'],
  ],
  [
    'the labels of a post that is a favourite, pinned, and without notifications',
    { comment: 'Hi', likes: 2, replyCount: 3, favourite: true, pinned: true, unsubscribed: true },
    [
      'Ann',
      'Hi',
      '2 likes',
      '3 replies',
      'Favourite',
      'Pinned',
      'Without notifications',
      ...buttons,
    ],
  ],
  [
    'hearts, photos and a film',
    {
      comment: 'Hi',
      productRating: { sliderRating: 4.5 },
      media: [photo, film('a.webm|b.mp4'), photo],
    },
    [
      'Ann',
      'Hi',
      '4.5 of 5 hearts',
      'Photo 1 of 2',
      'Photo 2 of 2',
      'Play the film',
      ...noReactions,
    ],
  ],
  [
    'a message for a film that is not ready',
    { comment: 'Hi', media: [film('a.webm')] },
    ['Ann', 'Hi', 'This film can’t be played yet.', ...noReactions],
  ],
])('shows a wall post: %s', async (_, post, expected) => {
  await show(post);
  expect(textOnScreen()).toEqual(expected);
});
