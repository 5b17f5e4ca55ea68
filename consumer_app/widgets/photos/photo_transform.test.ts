import { PhotoBounds, fittedPhoto } from './photo_transform';

const phone = { width: 400, height: 800 };
/** Twice as wide as high: on the phone it takes 400 by 200. */
const landscape = new PhotoBounds(phone, { width: 2000, height: 1000 }, 0.5);

test('a photo grows until it covers the page, and shrinks to its smallest size', () => {
  const middle = { x: 0, y: 0 };
  expect(landscape.zoom(fittedPhoto, 100, middle).scale).toBeCloseTo(4.4);
  expect(landscape.zoom(fittedPhoto, 0.01, middle)).toEqual({ x: 0, y: 0, scale: 0.5 });
});

test('what lies under the fingers stays there, unless the photo would leave a gap', () => {
  // 100 right of the middle: at twice the size it would be at 200.
  expect(landscape.zoom(fittedPhoto, 2, { x: 100, y: 50 }).x).toBe(-100);
  expect(landscape.zoom(fittedPhoto, 2, { x: 300, y: 50 }).x).toBe(-200);
});

test('a large photo moves as far as its edges, and a small one not at all', () => {
  const large = landscape.zoom(fittedPhoto, 2, { x: 0, y: 0 });
  expect(landscape.move(large, { x: 150, y: 150 })).toEqual({ x: 150, y: 0, scale: 2 });
  expect(landscape.move(large, { x: 900, y: 0 })).toEqual({ x: 200, y: 0, scale: 2 });
  expect(landscape.move(fittedPhoto, { x: 50, y: 50 })).toEqual({ x: 0, y: 0, scale: 1 });
});
