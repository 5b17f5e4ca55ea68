import { screen, userEvent } from '@testing-library/react-native';
import { settle } from './settle';

/** Presses the button with this name, and waits until the screen is stable. */
export async function press(
  name: string | RegExp,
  role: 'button' | 'link' | 'radio' = 'button',
): Promise<void> {
  await userEvent.press(screen.getByRole(role, { name }));
  await settle();
}
