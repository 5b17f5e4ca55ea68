import { scriptedBackEnd } from '../../testing/back_end';
import { WallMedia } from './wall_media';
import { WallPost } from './wall_post';

const folder = '//media.example/my wall/';

beforeEach(() => void scriptedBackEnd({}));

const imageUrlOf = (mediaId: string) => new WallMedia({ mediaId }).getWallImageUrl(folder);

test.each([
  '..',
  '../buddy/follow/customer/ada',
  '..%2Fbuddy',
  'a/%2E./b',
  '..\\buddy',
  '.\t./buddy',
])('returns no URL for a photo with a path traversal in its name: %j', (name) =>
  expect(imageUrlOf(name)).toBe(''),
);

test('parses a post with its photos and films, even if some values are missing', () => {
  const post = WallPost.fromJson({
    iCanPost: null,
    postedDate: 0,
    type: 'winemaker',
    comment: 'Fish &amp; chips<br />it’s <b>great</b>',
    media: [
      { mediaType: 'image', mediaId: 'small.jpg' },
      { mediaType: 'IMAGE', mediaId: 'a photo.jpg' },
      { mediaType: 'VIDEO', mediaId: 'film.ogv|film.mp4|large.mp4', videoThumbnailId: 'film' },
    ],
  });
  expect(post).toMatchObject({
    iCanPost: true,
    postedDate: new Date(0),
    wallPostType: 'WallPostType.maker',
    formattedComment: "Fish & chips\nit's great",
  });
  expect(WallPost.fromJson({ iCanPost: false, type: 'cellar' })).toMatchObject({
    iCanPost: false,
    wallPostType: undefined,
    imageMedia: [],
    videoMedia: undefined,
  });
  const [photo, ...others] = post.imageMedia;
  expect(others).toEqual([]);
  expect(photo?.getWallImageUrl(folder)).toBe('https://media.example/my%20wall/a%20photo.jpg');
  expect(photo?.getWallImageUrl('')).toBe('');
  expect(post.videoMedia?.getVideoMediaUrl(folder)).toMatch(/\/film\.mp4$/);
  expect(post.videoMedia?.getVideoThumbnailUrl(folder)).toMatch(/\/film_1\.jpg$/);
});
