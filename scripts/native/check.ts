import { deepStrictEqual } from 'node:assert/strict';
import { generateNativeProjects } from './generate.ts';
import { tableOf } from './table.ts';

const folder = 'dist/native';
const warnings = await generateNativeProjects(folder);
for (const [name, found, expected] of await tableOf(folder, warnings)) {
  try {
    deepStrictEqual(found, expected);
  } catch (error) {
    console.error(`\n${name}\n${(error as Error).message}`);
    process.exitCode = 1;
  }
}
console.log(`The generated projects are in ${folder}.`);
