import type { Page } from '@playwright/test';
import { compareScrolling } from './long_list.ts';
import { withIsolatedView } from './with_isolated_view.ts';

const posts = 500;

/** Scrolls until the last post has loaded, then back to the first one. */
async function loadAll(page: Page): Promise<void> {
  await page.evaluate(async (last) => {
    const list = [...document.querySelectorAll('div')].findLast(
      (element) => element.scrollHeight > 2 * innerHeight && element.clientHeight < 2 * innerHeight,
    )!;
    while (!document.body.textContent.includes(last)) {
      list.scrollTop = list.scrollHeight;
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
    list.scrollTop = 0;
  }, `${posts}. `);
  await page.waitForTimeout(1_000);
}

/** Compares scrolling the customer's wall with scrolling a plain list of the same posts. */
export const benchWall = (): Promise<void> =>
  withIsolatedView(
    { name: 'wall', prepare: { command: 'wall', data: { posts } } },
    async (openPage) => {
      const open = (query: string) =>
        openPage(query, async (page) => {
          await page.getByText(/^1\. /).waitFor();
          await loadAll(page);
        });
      const plainList = await open('bare');
      const wall = await open('');

      await compareScrolling(`${posts} posts`, plainList, ['the wall', wall]);
    },
  );
