import { chromium } from '@playwright/test';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';
import { compareScrolling, compareTyping } from './long_list.ts';
import { phone } from './programs.ts';
import { watchWork } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';

const many = 5000;
const few = 10;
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

  const field = { hint: 'Search contacts', letters };
  await compareTyping(
    'The work of a letter that searches contacts',
    field,
    [`${few} contacts`, short],
    [`${many} contacts`, long],
  );
  await long.page.getByPlaceholder(field.hint).fill('');
  await compareScrolling(`${many} contacts`, bare, ['the contacts', long]);
  await browser.close();
  await server.close();
}
