import { compareOpening, rounds, timeToOpen } from './opening.ts';
import { withPrograms } from './programs.ts';

const expectedContent = { texts: ['14 Larkfield Buildings', 'Every 2 months'], hasPicture: false };

/**
 * Compares opening a subscription in our app and in the minimal app in `control/`, with all data already loaded. In our
 * app, the subscription is opened from the page about Wine Cellaro.
 */
export async function benchOpenSubscription(): Promise<void> {
  await withPrograms({}, async (programs) => {
    const [control, app] = programs;
    await control!.page.getByRole('tab', { name: 'Four' }).tap();
    const page = app!.page;
    const nextCases = page.waitForResponse(/\d\/wines/);
    await page.goto(new URL('/wine-cellaro', page.url()).href);
    await nextCases;
    const title = 'From the tap on a subscription until the page is painted';
    await compareOpening(title, programs, Array.from({ length: rounds }), (each) => {
      const name = each === page ? 'View subscription' : 'View WineCellaro';
      return timeToOpen(each, each.getByRole('button', { name }), expectedContent);
    });
  });
}
