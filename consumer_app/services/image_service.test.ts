import { scriptedBackEnd } from '../testing/back_end';
import { ImageService } from './image_service';

const images = ImageService.instance();
const pathOf = (url: string) => url.replace(/^https:\/\/[^/]+\//, '');

test('encodes names in the URLs of pictures, and returns an empty URL for unsafe paths', () => {
  const { session } = scriptedBackEnd({});
  expect(pathOf(images.winemakerHeadline('a b?c'))).toBe(
    'content/assortment/a%20b%3Fc/mobileHeadline?type=winemaker',
  );
  expect(images.contentImage('/images/new wines/a?b.jpg')).toBe(
    `${session.contentUrl}/images/new%20wines/a%3Fb.jpg`,
  );
  const unsafeUrls = [
    images.group('..'),
    images.group('a/b'),
    images.contentImage('images/../secret'),
  ];
  expect(unsafeUrls).toEqual(['', '', '']);
});

test('returns no URL for the own profile photo if no customer is signed in', () => {
  scriptedBackEnd({});
  expect(images.currentUserProfilePhoto()).toBe('');
  expect(pathOf(images.userProfilePhoto('ada'))).toBe('customer/ada/avatar?size=large');
});
