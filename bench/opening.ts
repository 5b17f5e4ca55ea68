import type { Locator, Page } from '@playwright/test';
import type { Program } from './programs.ts';
import { compare, lowerQuartile } from './timing.ts';

const warmUps = 3;
export const rounds = warmUps + 25;

interface ExpectedContent {
  readonly texts: readonly string[];
  /** True if the page has a picture as wide as the screen. The measurement then also waits for this picture. */
  readonly hasPicture: boolean;
  /** True to look for `texts` only on the page on top. The pages below it can contain the same texts. */
  readonly isOnTop?: boolean;
}

/** Taps the link, measures the milliseconds until the page is painted, and goes back. */
export async function timeToOpen(
  page: Page,
  link: Locator,
  expected: ExpectedContent,
): Promise<number> {
  const measurement = await page.evaluateHandle(({ hasPicture, isOnTop, texts }) => {
    const withPlainQuotes = (text: string) => text.replaceAll('’', "'");
    const isComplete = () => {
      const topPage = [...document.querySelectorAll('[role=main]')].at(-1);
      const visibleText = withPlainQuotes((isOnTop ? topPage : document.body)?.textContent ?? '');
      const isPictureThere = [...document.images].some(
        ({ complete, naturalWidth, width }) => complete && naturalWidth > 0 && width >= innerWidth,
      );
      return (
        (isPictureThere || !hasPicture) &&
        texts.every((text) => visibleText.includes(withPlainQuotes(text)))
      );
    };
    const painted = new Promise<number>((resolve, reject) => {
      setTimeout(
        () =>
          reject(
            new Error(
              `These texts or the picture were not painted within 20 s: ${texts.join(', ')}`,
            ),
          ),
        20_000,
      );
      const begin = ({ timeStamp }: Event) => {
        const check = () => {
          if (isComplete()) setTimeout(() => resolve(performance.now() - timeStamp));
          else requestAnimationFrame(check);
        };
        requestAnimationFrame(check);
      };
      addEventListener('pointerup', begin, { capture: true, once: true });
    });
    return { painted };
  }, expected);
  await link.tap();
  const result = await measurement.evaluate(({ painted }) => painted);
  await page.waitForTimeout(700);
  await page.getByRole('button', { name: 'Back', exact: true }).last().tap();
  await page.waitForTimeout(300);
  return result;
}

/** Opens each page in the minimal app in `control/` and in our app, and prints how the times compare. */
export async function compareOpening<T>(
  title: string,
  programs: readonly Program[],
  pages: readonly T[],
  open: (page: Page, item: T) => Promise<number>,
): Promise<void> {
  const times = new Map(programs.map(({ name }) => [name, [] as number[]]));
  for (const each of pages) {
    for (const { name, page } of programs) times.get(name)?.push(await open(page, each));
  }
  const typical = (name: Program['name']) =>
    [name, lowerQuartile((times.get(name) ?? []).slice(warmUps))] as const;
  compare(title, typical('control'), typical('app'));
}
