type Point = readonly [x: number, y: number];

const framesPerSecond = 30;
/** The length of the animation, in frames. The app repeats it. */
const frameCount = 30 * framesPerSecond;

const constant = (k: unknown) => ({ a: 0, k });

const noTransform = {
  o: constant(100),
  r: constant(0),
  p: constant([0, 0, 0]),
  a: constant([0, 0, 0]),
  s: constant([100, 100, 100]),
};

const colourOf = (colour: string) =>
  constant([...[1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255), 1]);

const group = (...parts: object[]) => ({ ty: 'gr', it: [...parts, { ty: 'tr', ...noTransform }] });

export const filled = (colour: string, ...shapes: object[]) =>
  group(...shapes, { ty: 'fl', c: colourOf(colour), o: constant(100) });

export const stroked = (colour: string, width: number, ...shapes: object[]) =>
  group(...shapes, {
    ty: 'st',
    c: colourOf(colour),
    o: constant(100),
    w: constant(width),
    lc: 2,
    lj: 2,
  });

export const oval = (x: number, y: number, width: number, height = width) => ({
  ty: 'el',
  p: constant([x, y]),
  s: constant([width, height]),
});

/**
 * Returns a smooth curve through the points. It only has corners at its ends, and where it doesn't continue to the left
 * or to the right. To make a corner at another point, pass that point twice.
 */
function path(isClosed: boolean, points: readonly Point[]) {
  const tangents = points.map(([x], index): Point => {
    const [before, after] = [points[index - 1], points[index + 1]];
    if (!before || !after || (after[0] - x) * (x - before[0]) <= 0) return [0, 0];
    return [(after[0] - before[0]) / 6, (after[1] - before[1]) / 6];
  });
  const back = tangents.map(([x, y]) => [-x, -y]);
  return { ty: 'sh', ks: constant({ c: isClosed, v: points, i: back, o: tangents }) };
}

export const line = (...points: Point[]) => path(false, points);
export const outline = (...points: Point[]) => path(true, points);

/**
 * Returns a layer whose shapes move slowly from one point to another and back. Without `to`, they stay in their place.
 */
export const movingLayer = (shapes: object[], from: Point, to: Point = from, size = 1) => ({
  ty: 4,
  ip: 0,
  op: frameCount,
  st: 0,
  ks: {
    ...noTransform,
    s: constant([size * 100, size * 100, 100]),
    p: {
      a: 1,
      k: [from, to, from].map((position, index) => ({
        t: (index * frameCount) / 2,
        s: [...position, 0],
        o: { x: [0.4], y: [0.2] },
        i: { x: [0.6], y: [0.8] },
      })),
    },
  },
  shapes,
});

/** Returns an animation in the format that the app's player parses. The first layer is on top. */
export const animation = (
  width: number,
  height: number,
  layers: ReturnType<typeof movingLayer>[],
) => ({
  v: '5.7.0',
  fr: framesPerSecond,
  ip: 0,
  op: frameCount,
  w: width,
  h: height,
  assets: [],
  layers: layers.map((layer, index) => ({ ...layer, ind: index + 1 })),
});
