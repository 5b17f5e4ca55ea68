import { render, screen, userEvent } from '@testing-library/react-native';
import { signupRoutes } from '../../../routes/signup_routes';
import { endLifetime } from '../../../shared/singletons';
import { noResponse } from '../../../testing/back_end';
import type { ResponseOrHandler } from '../../../testing/back_end';
import { localShop } from '../../../testing/local_shop';
import { settle } from '../../../testing/settle';
import { textOnScreen } from '../../../testing/text_on_screen';
import { AppNavigation } from '../../../widgets/navigation/app_navigation';

afterEach(() => endLifetime('customer'));

const offer = 'GET subscriptions/VELLARA/code';

async function open(responses: Record<string, ResponseOrHandler> = {}) {
  await localShop(responses);
  await render(<AppNavigation first={signupRoutes.vellara} />);
  await settle();
}

test('shows when the next case is due, and continues the sign-up on "Count me in"', async () => {
  await open();
  expect(screen.getByText('Hello Emma,')).toBeOnTheScreen();
  expect(textOnScreen().join('')).toMatch(/The next case is due \w+ \d{4}\./);

  const [inBar] = screen.getAllByRole('button', { name: 'Count me in' });
  await userEvent.press(inBar!);
  await settle();
  expect(screen.queryByText('Hello Emma,')).toBeNull();
});

test('hides only the date of the next case if the offer fails to load', async () => {
  await open({ [offer]: noResponse });
  expect(screen.getByText('Hello Emma,')).toBeOnTheScreen();
  expect(screen.queryByText(/The next case is due/)).toBeNull();
  expect(screen.getAllByRole('button', { name: 'Count me in' })).toHaveLength(2);
});
