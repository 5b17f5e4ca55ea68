import { date, flag, int, jsonModel, num, text } from '../consumer_app/shared/json_model.ts';
import type { Reader } from '../consumer_app/shared/json_model.ts';
import { median, measureTimes } from './timing.ts';

const kinds: [Reader<unknown>, unknown][] = [
  [int, 5],
  [text, 'Old Vine Garnacha'],
  [num, 9.99],
  [flag, true],
  [date, 1_600_000_000_000],
];

/** Measures parsing 5,000 records of 60 fields, the size of a very long product list. */
export function benchJsonReading(): void {
  const fields = Array.from({ length: 60 }, (_, index) => ({
    key: `field${index}`,
    kind: kinds[index % kinds.length]!,
  }));
  const Wide = jsonModel(Object.fromEntries(fields.map(({ key, kind }) => [key, kind[0]])));
  const record = Object.fromEntries(fields.map(({ key, kind }) => [key, kind[1]]));
  const responseText = JSON.stringify(Array.from({ length: 5000 }, () => record));

  const parseTimes = measureTimes(15, () => JSON.parse(responseText));
  const response = JSON.parse(responseText) as unknown[];
  const readTimes = measureTimes(15, () => response.map((entry) => Wide.fromJson(entry)));
  console.log('Parsing 5,000 records of 60 fields');
  console.log(`  JSON.parse     ${median(parseTimes).toFixed(0)} ms`);
  console.log(
    `  jsonModel      ${median(readTimes).toFixed(0)} ms, slowest ${Math.max(...readTimes).toFixed(0)} ms`,
  );
}
