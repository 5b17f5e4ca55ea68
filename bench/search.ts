import { compareScrolling, compareTyping } from './long_list.ts';
import { withIsolatedView } from './with_isolated_view.ts';

const many = 3000;
const few = 10;
const letters = 'garnacha de la tierra';

/** Measures typing above thousands of search results, and scrolling through them. */
export const benchSearch = (): Promise<void> =>
  withIsolatedView(
    { name: 'results', prepare: { command: 'shelf', data: { wines: many } } },
    async (openPage) => {
      const open = (query: string) =>
        openPage(query, (page) => page.getByRole('button', { name: /£/ }).first().waitFor());
      const [shortList, longList, plainList] = await Promise.all([
        open(`results=${few}`),
        open(`results=${many}`),
        open(`results=${many}&bare`),
      ]);

      // Turn off timers of 500 ms. After such a pause in typing, the search page would replace the results with
      // suggestions.
      for (const { page } of [shortList, longList]) {
        await page.evaluate(() => {
          const { setTimeout } = globalThis;
          Object.assign(globalThis, {
            setTimeout: (task: () => void, time?: number) =>
              setTimeout(task, time === 500 ? 1e9 : time),
          });
        });
      }
      await compareTyping(
        'CPU time of each letter typed above search results',
        { hint: /Search by/, letters },
        [`${few} results`, shortList],
        [`${many} results`, longList],
      );
      await compareScrolling(`${many} results`, plainList, ['the results', longList]);
    },
  );
