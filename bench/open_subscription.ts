import type { Page } from '@playwright/test';
import { compareOpening, rounds, timeToOpen } from './opening.ts';
import { withPrograms } from './programs.ts';

const address = '14 Larkfield Buildings';
const clubs = [
  { name: 'Vellara', texts: [address, 'Every quarter'] },
  { name: 'Brasko Twelve', texts: [address, 'Every 3 months'] },
];

const open = (page: Page, { name, texts }: (typeof clubs)[number]): Promise<number> =>
  timeToOpen(page, page.getByRole('button', { name: `View ${name}` }), {
    texts,
    hasPicture: false,
  });

/** Compares the page of a subscription with a bare screen. Both show only what their lists have loaded. */
export async function benchOpenSubscription(): Promise<void> {
  await withPrograms({}, async (programs) => {
    const [control, app] = programs;
    await control!.page.getByRole('tab', { name: 'Four' }).tap();
    await app!.page.getByRole('tab', { name: 'Emma' }).tap();
    await app!.page.getByRole('tab', { name: 'Subscriptions' }).tap();
    const opened = Array.from({ length: rounds }, (_, round) => clubs[round % clubs.length]!);
    const title = 'From the tap on a subscription to its painted page';
    await compareOpening(title, programs, opened, open);
  });
}
