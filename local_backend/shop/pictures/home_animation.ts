const frames = 120;
const size = { width: 240, height: 64 };
const gap = 24;

/** Red, rosé and white, as parts of one. */
const colours = [
  [0.67, 0.06, 0.39],
  [0.91, 0.43, 0.51],
  [0.8, 0.83, 0],
];

/** Eases from one picture to the next. */
const gently = { i: { x: [0.4], y: [1] }, o: { x: [0.6], y: [0] } };

const still = (k: number | number[]) => ({ a: 0, k });

/** Grows and shrinks once, a little later than the one before. */
const pulse = (delay: number) => ({
  a: 1,
  k: [
    { t: delay, s: [100, 100, 100], ...gently },
    { t: delay + 20, s: [140, 140, 100], ...gently },
    { t: delay + 40, s: [100, 100, 100] },
  ],
});

const place = (index: number) => size.width / 2 + (index - 3) * gap;

/** Seven grapes in a row, through which a wave runs. */
export const homeAnimation = {
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: frames,
  w: size.width,
  h: size.height,
  assets: [],
  layers: Array.from({ length: 7 }, (_, index) => ({
    ty: 4,
    ind: index + 1,
    ip: 0,
    op: frames,
    st: 0,
    ks: {
      o: still(100),
      r: still(0),
      p: still([place(index), size.height / 2, 0]),
      a: still([0, 0, 0]),
      s: pulse(index * 10),
    },
    shapes: [
      {
        ty: 'gr',
        it: [
          { ty: 'el', p: still([0, 0]), s: still([16, 16]) },
          { ty: 'fl', c: still([...colours[index % colours.length]!, 1]), o: still(100) },
          {
            ty: 'tr',
            p: still([0, 0]),
            a: still([0, 0]),
            s: still([100, 100]),
            r: still(0),
            o: still(100),
          },
        ],
      },
    ],
  })),
};
