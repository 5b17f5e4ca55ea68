import { pressButton, skipTo } from './quiz.ts';
import { demoCustomer, expect, openSubscriptions, signIn, test } from './shop.ts';

const daniel = { ...demoCustomer, email: 'daniel.okafor@example.com' };

// The quiz has many questions, and each takes long on a busy machine.
test.slow();

test('accepts one answer on a double tap, and focuses the next question after it has slid in', async ({
  page,
}) => {
  await signIn(page);
  await openSubscriptions(page, 'Emma');
  await pressButton(page, 'Edit my profile');
  await skipTo(page, /how much do you know/);
  // Start waiting before the tap: the next question is `inert` only while it slides in, which takes half a second.
  const questionSlidingIn = page.locator('[inert] h2', { hasText: 'How many bottles' }).waitFor();
  await page.getByRole('button', { name: 'None of the above' }).dblclick();
  await questionSlidingIn;
  await expect(page.locator('h2:focus')).toHaveText(/How many bottles/);
  await page.keyboard.press('Tab');
  await expect(page.locator(':focus')).toHaveText('1 bottle per week');
  await page.getByRole('button', { name: 'Prev' }).dblclick();
  await expect(page.locator('h2:focus')).toHaveText(/how much do you know/);
  await expect(page.getByRole('button', { name: 'Your answer None of the above' })).toBeVisible();
});

test.describe('the whole quiz', () => {
  // Saves time: without animations, the many questions follow each other immediately.
  test.use({ contextOptions: { reducedMotion: 'reduce' } });

  test('shows a new customer’s taste after the quiz, and opens one of the styles by keyboard', async ({
    page,
  }) => {
    await signIn(page, daniel);
    await openSubscriptions(page, 'Daniel');
    await expect(page.getByText('Honestly?')).toBeVisible();
    await pressButton(page, 'Take the quiz');

    for (const kind of [/Red Wine/, /Rosé/, /White Wine/]) {
      await skipTo(page, kind);
      await pressButton(page, 'Hate it');
    }
    await skipTo(page, /Sparkling Wine/);
    await pressButton(page, 'Love it');
    await skipTo(page, /Thanks for taking our quiz/);
    await pressButton(page, 'See my subscriptions');

    await page.getByRole('button', { name: 'Big Red: not liked' }).focus();
    const sparkling = page.getByRole('button', { name: 'Sparkling: loved' });
    await sparkling.press('Enter');
    await expect(page.getByRole('dialog')).toContainText('the right fizz for you');
    await page.keyboard.press('Escape');
    await expect(sparkling).toBeFocused();
  });

  test('keeps the answers when the session expires at the end of the quiz', async ({
    page,
    shop,
  }) => {
    await signIn(page);
    await openSubscriptions(page, 'Emma');
    await pressButton(page, 'Edit my profile');
    for (const kind of [/Red Wine/, /Rosé/, /White Wine/, /Sparkling Wine/, /Dessert Wine/]) {
      await skipTo(page, kind);
      await pressButton(page, 'Hate it');
    }
    await expect(page.locator('h2:focus')).toHaveText('Thanks for taking our quiz!');
    await page.getByRole('textbox').fill('No oak, please');
    await shop.expireSessions();
    await pressButton(page, 'See my subscriptions');

    await page.getByPlaceholder('Password').fill(demoCustomer.password);
    await pressButton(page, 'Login');
    await expect(page.getByRole('button', { name: 'Rosé: not liked' })).toBeVisible();
  });
});
