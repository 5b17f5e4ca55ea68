import type { JSONReport, JSONReportSpec, JSONReportSuite } from '@playwright/test/reporter';
import { spawn, spawnSync } from 'node:child_process';
import { readFile, rm } from 'node:fs/promises';
import { buildControl } from '../bench/programs.ts';
import { appOrigin, webRoot } from '../journeys/web_build.ts';
import { buildWeb } from './build_web.ts';
import { installChromium, installationHelp } from './install_chromium.ts';

const unitReport = 'dist/unit.report.json';
const journeyReport = 'dist/journeys.report.json';

/** Runs a step. Prints its output only after it has failed, or the outputs of simultaneous steps would mix. */
function run(name: string, command: string, args: readonly string[]): Promise<boolean> {
  const start = Date.now();
  return new Promise((resolve) => {
    const child = spawn(command, args, { stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    child.stdout.on('data', (chunk: Buffer) => (output += chunk.toString()));
    child.stderr.on('data', (chunk: Buffer) => (output += chunk.toString()));
    child.on('exit', (code) => {
      const seconds = ((Date.now() - start) / 1000).toFixed(0);
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
      if (code !== 0) console.log(output);
      resolve(code === 0);
    });
  });
}

async function countsOf(file: string): Promise<{ passed: number; failed: number }> {
  try {
    const report = JSON.parse(await readFile(file, 'utf8'));
    return {
      passed: report.numPassedTests ?? report.stats.expected + report.stats.flaky,
      failed: report.numFailedTests ?? report.stats.unexpected,
    };
  } catch {
    return { passed: 0, failed: 0 };
  }
}

const specsIn = ({ specs, suites = [] }: JSONReportSuite): JSONReportSpec[] => [
  ...specs,
  ...suites.flatMap(specsIn),
];

/** Prints the journeys that have failed once, and passed when Playwright repeated them. */
async function printRepeatedJourneys(): Promise<void> {
  const report: JSONReport = JSON.parse(await readFile(journeyReport, 'utf8'));
  for (const { file, line, tests, title } of report.suites.flatMap(specsIn)) {
    const isRepeated = tests.some(({ status }) => status === 'flaky');
    if (isRepeated) console.log(`       passed only when repeated: ${file}:${line} ${title}`);
  }
}

const hasBrowser = await installChromium();
await Promise.all([unitReport, journeyReport].map((file) => rm(file, { force: true })));

const checks = [
  run('types', 'tsc', []),
  run('lint', 'oxlint', ['--type-aware', '--deny-warnings']),
  run('format', 'oxfmt', ['--check', '.']),
  run('native projects', 'node', ['scripts/native/check.ts']),
];
const unitTests = run('unit and screen tests', 'jest', ['--json', `--outputFile=${unitReport}`]);

async function checkInBrowser(): Promise<boolean> {
  try {
    await buildWeb({ origin: appOrigin, outputDir: webRoot });
    await buildControl();
  } catch (error) {
    console.log('FAILED web build', error);
    return false;
  }
  if (!hasBrowser) return !process.env.CI;
  // Wait for the unit tests: browser tests depend on real time, so they need a less busy machine.
  await unitTests;
  const weightArgs = ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON', 'bench/start_weight.ts'];
  const isLight = await run('JavaScript loaded at launch', 'node', weightArgs);
  const { stdout } = spawnSync('playwright', ['test', '--list'], { encoding: 'utf8' });
  const [count] = /\d+(?= tests)/.exec(stdout) ?? [];
  console.log(`Running ${count} journeys in a browser, which takes some minutes …`);
  const havePassed = await run('journeys', 'playwright', ['test']);
  if (havePassed) await printRepeatedJourneys();
  return havePassed && isLight;
}

const results = await Promise.all([...checks, unitTests, checkInBrowser()]);
const counts = [await countsOf(unitReport), await countsOf(journeyReport)];
const sum = (key: 'passed' | 'failed') => counts.reduce((total, count) => total + count[key], 0);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
if (!hasBrowser) {
  console.log(
    'Not run: the journeys and the check of the JavaScript loaded at launch, because no browser could be installed. ' +
      installationHelp,
  );
}
process.exit(results.every(Boolean) ? 0 : 1);
