import type { Locator, Page } from '@playwright/test';
import { compareOpening, rounds, timeToOpen } from './opening.ts';
import { withPrograms } from './programs.ts';
import type { Program } from './programs.ts';
import { compare, lowerQuartile } from './timing.ts';

const steps = 20;
const repeats = 12;

const link = (page: Page, name: string): Locator =>
  page.getByRole('link', { name, exact: true }).first();

/** Measures opening a profile, until it shows `text` and the customer's taste in wine ("Reds"). */
const open = (page: Page, name: string, text: string): Promise<number> =>
  timeToOpen(page, link(page, name), { texts: [text, 'Reds'], hasPicture: false, isOnTop: true });

/**
 * Returns the button that opens the replies to the post that Priya has written to Margaret. The profiles of both
 * customers show this post.
 */
const repliesButton = (page: Page): Locator =>
  page
    .getByText('Happy birthday, Margaret!')
    .last()
    .locator('xpath=following::button[normalize-space()="1 reply"]')
    .first();

async function openThread(page: Page): Promise<void> {
  const replies = repliesButton(page);
  // Scroll down: a profile loads its wall only once the wall is near the screen.
  while (!(await replies.isVisible())) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(200);
  }
  await replies.tap();
  await page.getByPlaceholder('Write your reply...').last().waitFor();
  await page.waitForTimeout(700);
}

async function timeFromThread(page: Page): Promise<number> {
  const times: number[] = [];
  for (let round = 0; round < repeats; round++) {
    times.push(await open(page, 'Priya Nair', "Priya's top wines"));
  }
  return lowerQuartile(times.slice(2));
}

/**
 * Measures how long a profile takes to open on top of one other profile, and on top of many. Then goes back through all
 * of them, and checks that each has kept its scroll position.
 */
async function compareFirstAndLast({ page }: Program): Promise<void> {
  await page.mouse.move(195, 600);
  await link(page, 'Margaret Pell').tap();
  await page.waitForTimeout(1000);
  await openThread(page);
  const first = await timeFromThread(page);
  for (let step = 0; step < steps; step++) {
    const name = step % 2 === 0 ? 'Priya Nair' : 'Margaret Pell';
    await link(page, name).tap();
    await page.waitForTimeout(1000);
    await openThread(page);
  }
  const last = await timeFromThread(page);

  let missedPosts = 0;
  for (let step = 0; step <= steps; step++) {
    const back = () => page.getByRole('button', { name: 'Back', exact: true }).last().tap();
    await back();
    await page.waitForTimeout(700);
    // After going back, the post whose replies were opened must be on the screen again.
    const box = await repliesButton(page).boundingBox();
    if (!box || box.y < 0 || box.y > 844) missedPosts += 1;
    await back();
    await page.waitForTimeout(700);
  }
  compare(
    `From a post to a painted profile; going back missed the post in ${missedPosts} of ${steps + 1} steps`,
    ['first profile', first],
    [`after ${steps} others`, last],
  );
}

/**
 * Compares opening a profile in our app and in the minimal app in `control/`. Then measures whether our app opens a
 * profile more slowly on top of many others.
 */
export async function benchOpenProfile(): Promise<void> {
  await withPrograms({}, async (programs) => {
    const [control, app] = programs;
    await control!.page.getByRole('tab', { name: 'Five' }).tap();
    await app!.page.getByRole('tab', { name: 'Emma' }).tap();
    await app!.page.getByRole('tab', { name: 'Community' }).tap();
    await compareOpening(
      'From the tap on a name until the profile is painted',
      programs,
      Array.from({ length: rounds }, () => 'Margaret Pell'),
      (page, name) => open(page, name, 'Following'),
    );
    await compareFirstAndLast(app!);
  });
}
