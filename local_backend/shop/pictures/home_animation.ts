import { animation, filled, line, movingLayer, outline, oval, stroked } from './vector_drawing.ts';

/** Rows of vines on the hill. They run towards the sun. */
const rows = [-4, -3, -2, -1, 0, 1, 2, 3, 4].map((row) => {
  const fall = row * row;
  return line(
    [236 + row * 25, 79 + fall * 0.85],
    [236 + row * 32, 92 + fall * 0.6],
    [236 + row * 42, 108 + fall * 0.05],
  );
});

const house = [
  filled('#c77f63', outline([331, 62], [345, 50], [345, 50], [359, 62])),
  filled('#f7ecda', outline([335, 61], [335, 80], [355, 80], [355, 61])),
];
const trees = filled('#6c9670', oval(369, 63, 10, 40), oval(380, 70, 8, 30));
const crest = [
  [24, 112],
  [125, 85],
  [236, 73],
  [347, 82],
  [456, 112],
] as const;
const foot = [
  [340, 117],
  [236, 118],
  [130, 117],
] as const;
const hill = filled('#b7d2ab', outline(...crest, ...foot));
const farHill = filled(
  '#dbe8da',
  outline([90, 100], [170, 74], [250, 62], [320, 58], [380, 72], [404, 96]),
);

const cloud = filled('#e6eef3', oval(0, 0, 48, 13), oval(-8, -6, 20, 16), oval(8, -8, 24, 20));
const sun = filled('#f8d99c', oval(0, 0, 44));

/** The animation on the home tab: a sun above a vineyard, and two clouds. They move too slowly to distract. */
export const homeAnimation = animation(480, 120, [
  movingLayer([...house, trees, stroked('#93ba8a', 3, ...rows), hill, farHill], [0, 0]),
  movingLayer([cloud], [118, 36], [154, 36]),
  movingLayer([cloud], [322, 24], [282, 24], 0.7),
  movingLayer([sun], [214, 46], [214, 36]),
]);
