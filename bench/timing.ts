export function measureTimes(runs: number, work: () => unknown): number[] {
  return Array.from({ length: runs }, () => {
    const start = performance.now();
    work();
    return performance.now() - start;
  });
}

/**
 * Returns the values. Throws if there are none, or if one is invalid: a failed measurement could look like a fast one.
 */
function checkMeasurements(values: readonly number[]): readonly number[] {
  if (values.length > 0 && values.every((value) => value > 0 && value < Infinity)) return values;
  throw new Error(`The measurement failed: ${values.join(', ') || 'no values'}`);
}

const quantile = (values: readonly number[], fraction: number): number =>
  [...checkMeasurements(values)].sort((a, b) => a - b)[Math.floor(values.length * fraction)]!;

export const median = (values: readonly number[]): number => quantile(values, 0.5);
export const lowerQuartile = (values: readonly number[]): number => quantile(values, 0.25);
export const mean = (values: readonly number[]): number =>
  checkMeasurements(values).reduce((sum, value) => sum + value, 0) / values.length;

type Figure = readonly [name: string, amount: number];

/** Prints two values, and the ratio of the second to the first. */
export function compare(title: string, first: Figure, second: Figure, unit = 'ms'): void {
  console.log(title);
  for (const [name, amount] of [first, second]) {
    console.log(`  ${name.padEnd(16)} ${amount.toFixed(2)} ${unit}`);
  }
  console.log(`  ratio            ${(second[1] / first[1]).toFixed(2)}`);
}
