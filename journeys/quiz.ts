import type { Page } from '@playwright/test';

export const pressButton = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).click();

/**
 * Taps "Skip" until the quiz shows this question. Each question gets the focus once it has slid in, so the focused
 * heading is the current question.
 */
export async function skipTo(page: Page, question: RegExp): Promise<void> {
  const currentQuestion = page.locator('h2:focus');
  while (!question.test((await currentQuestion.textContent()) ?? ''))
    await pressButton(page, 'Skip');
}
