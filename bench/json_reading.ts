import { date, flag, int, jsonModel, num, text } from '../consumer_app/shared/json_model.ts';
import type { Reader } from '../consumer_app/shared/json_model.ts';
import { median, timeOf } from './timing.ts';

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
  const replyText = JSON.stringify(Array.from({ length: 5000 }, () => record));

  const parse = timeOf(15, () => JSON.parse(replyText));
  const response = JSON.parse(replyText) as unknown[];
  const read = timeOf(15, () => response.map((entry) => Wide.fromJson(entry)));
  console.log('Parsing 5,000 records of 60 fields');
  console.log(`  JSON.parse     ${median(parse).toFixed(0)} ms`);
  console.log(
    `  jsonModel      ${median(read).toFixed(0)} ms, slowest ${Math.max(...read).toFixed(0)} ms`,
  );
}
