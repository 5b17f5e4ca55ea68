import { deepStrictEqual } from 'node:assert/strict';
import { generateNativeProjects } from './generate.ts';
import { localTableOf } from './local_table.ts';
import { tableOf, type Row } from './table.ts';

const folder = 'dist/native';
const localFolder = 'dist/native_local';
const warnings = await generateNativeProjects(folder);
await generateNativeProjects(localFolder, { isLocal: true });
const incompleteFolder = 'dist/native_incomplete';
const output = await generateNativeProjects(incompleteFolder, { hasFirebaseFiles: false }).catch(
  String,
);
const rows: Row[] = [
  ...(await tableOf(folder, warnings)),
  ...localTableOf(localFolder),
  [
    '`expo prebuild` names a missing Firebase file',
    output.includes(`${incompleteFolder}/config/GoogleService-Info.plist`),
    true,
  ],
];
for (const [name, found, expected] of rows) {
  try {
    deepStrictEqual(found, expected);
  } catch (error) {
    console.error(`\n${name}\n${(error as Error).message}`);
    process.exitCode = 1;
  }
}
console.log(`The generated projects are in ${folder}.`);
