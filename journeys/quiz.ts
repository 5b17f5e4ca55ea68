import type { Page } from '@playwright/test';

export const answer = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).click();

/** Skips whatever is asked until this question comes. Each one gets the focus once it has arrived. */
export async function skipTo(page: Page, question: RegExp): Promise<void> {
  const arrived = page.locator('h2:focus');
  while (!question.test((await arrived.textContent()) ?? '')) await answer(page, 'Skip');
}
