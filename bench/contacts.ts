import { chromium } from '@playwright/test';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';
import { phone } from './programs.ts';
import { scrollOnce, typeLetters, watchWork } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';
import { compare, lowerQuartile } from './timing.ts';

const many = 5000;
const few = 10;
const rounds = 30;
const letters = 'samantha smith';
const port = 4195;

/** Searching thousands of contacts, and scrolling through them. */
export async function benchContacts(): Promise<void> {
  const origin = `http://localhost:${port}`;
  const outputDir = 'dist/bench_contacts';
  await buildWeb({ origin, outputDir, entry: 'bench/control/contacts.tsx' });
  const server = await serve({ port, webRoot: outputDir });
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-background-networking'],
  });
  const open = async (count: number, kind = ''): Promise<WatchedPage> => {
    const page = await (await browser.newContext(phone)).newPage();
    await page.goto(`${origin}/?contacts=${count}&searched=${encodeURIComponent(letters)}${kind}`);
    await page.getByText(`${letters} 0`, { exact: true }).waitFor();
    return watchWork(page);
  };
  const [short, long, bare] = [await open(few), await open(many), await open(many, '&bare')];

  const typing = { short: [] as number[], long: [] as number[] };
  const scrolling = { long: [] as number[], bare: [] as number[] };
  let blankFrames = 0;
  for (let round = 0; round < rounds; round++) {
    typing.short.push(await typeLetters(short, 'Search contacts', letters));
    typing.long.push(await typeLetters(long, 'Search contacts', letters));
  }
  await long.page.getByPlaceholder('Search contacts').fill('');
  for (let round = 0; round < rounds; round++) {
    scrolling.bare.push((await scrollOnce(bare)).work);
    const { blank, work } = await scrollOnce(long);
    scrolling.long.push(work);
    blankFrames += blank;
  }
  await browser.close();
  await server.close();

  compare(
    'The work of a letter that searches contacts',
    [`${few} contacts`, lowerQuartile(typing.short)],
    [`${many} contacts`, lowerQuartile(typing.long)],
  );
  compare(
    `The work of a frame while ${many} contacts scroll, ${blankFrames} of them with a gap`,
    ['a bare list', lowerQuartile(scrolling.bare)],
    ['the contacts', lowerQuartile(scrolling.long)],
  );
}
