import { PhotoBounds, fittedPhoto } from './photo_transform';

const phone = { width: 400, height: 800 };
/** Twice as wide as high: fits the phone at 400 × 200. */
const landscape = new PhotoBounds(phone, { width: 2000, height: 1000 }, 0.5);

test('keeps the scale between the given minimum and 10% more than the photo needs to cover the page', () => {
  const middle = { x: 0, y: 0 };
  expect(landscape.zoom(fittedPhoto, 100, middle).scale).toBeCloseTo(4.4);
  expect(landscape.zoom(fittedPhoto, 0.01, middle)).toEqual({ x: 0, y: 0, scale: 0.5 });
});

test("zooms around the touched point, unless that would leave a gap at the photo's edge", () => {
  // The touched point is 100 right of the centre. At double size, it would be at 200, so the photo moves back by 100.
  expect(landscape.zoom(fittedPhoto, 2, { x: 100, y: 50 }).x).toBe(-100);
  expect(landscape.zoom(fittedPhoto, 2, { x: 300, y: 50 }).x).toBe(-200);
});

test('moves an enlarged photo only until its edge reaches the edge of the page, and keeps a small photo centred', () => {
  const large = landscape.zoom(fittedPhoto, 2, { x: 0, y: 0 });
  expect(landscape.move(large, { x: 150, y: 150 })).toEqual({ x: 150, y: 0, scale: 2 });
  expect(landscape.move(large, { x: 900, y: 0 })).toEqual({ x: 200, y: 0, scale: 2 });
  expect(landscape.move(fittedPhoto, { x: 50, y: 50 })).toEqual({ x: 0, y: 0, scale: 1 });
});
