import { screen, userEvent } from '@testing-library/react-native';
import { settle } from './settle';

/** Presses a button whose page or sheet then closes. Fails if the button shows its label again before that. */
export async function pressUntilClosed(name: string): Promise<void> {
  await userEvent.press(screen.getByRole('button', { name }));
  for (let frame = 0; frame < 60; frame += 1) {
    await settle(16);
    expect(screen.queryAllByText(name, { includeHiddenElements: true })).toEqual([]);
  }
}
