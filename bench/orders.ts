import type { Page } from '@playwright/test';
import { compareOpening, rounds, timeToOpen } from './opening.ts';
import { withPrograms } from './programs.ts';
import { scrollOnce, watchCpuTime } from './scrolling.ts';
import { compare, lowerQuartile } from './timing.ts';

const orders = 300;
const scrolls = 8;
/** Enough frames to scroll almost to the last order. */
const framesToScroll = 140;
const texts = ['Order #1042177', 'Order #1042173'];

const historyButton = (page: Page) => page.getByRole('button', { name: 'Order history' });
const open = (page: Page): Promise<number> =>
  timeToOpen(page, historyButton(page), { texts, hasPicture: false });

/** Compares opening and scrolling the order history in our app and in the minimal app in `control/`. */
export async function benchOrders(): Promise<void> {
  await withPrograms({ orders: { orders } }, async (programs) => {
    const [control, app] = programs.map(({ page }) => page);
    await control!.getByRole('tab', { name: 'Five' }).tap();
    await app!.getByRole('tab', { name: 'Emma' }).tap();
    await app!.getByRole('tab', { name: 'My wines' }).tap();
    const title = `From the tap on the order history until ${orders} orders are painted`;
    await compareOpening(title, programs, Array.from({ length: rounds }), open);

    const times = new Map(programs.map(({ name }) => [name, [] as number[]]));
    const watched = await Promise.all(
      programs.map(async ({ name, page }) => ({ name, ...(await watchCpuTime(page)) })),
    );
    let blankFrames = 0;
    for (let round = 0; round < scrolls; round++) {
      for (const program of watched) {
        const { name, page } = program;
        await historyButton(page).tap();
        await page.getByText(texts[0]!).last().waitFor();
        await page.waitForTimeout(700);
        const scroll = await scrollOnce(program, framesToScroll);
        times.get(name)?.push(scroll.time);
        if (name === 'app') blankFrames += scroll.blankFrames;
        await page.getByRole('button', { name: 'Back' }).last().tap();
        await page.waitForTimeout(300);
      }
    }
    compare(
      `Time of each frame while ${orders} orders scroll; rows were missing in ${blankFrames} frames`,
      ['plain list', lowerQuartile(times.get('control')!)],
      ['order history', lowerQuartile(times.get('app')!)],
    );
  });
}
