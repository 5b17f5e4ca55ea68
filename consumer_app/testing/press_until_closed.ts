import { screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { settle } from './settle';

type Element = ReturnType<typeof screen.getByText>;

const isInvisible = (element: Element | null): boolean =>
  element !== null &&
  (StyleSheet.flatten(element.props.style)?.opacity === 0 || isInvisible(element.parent));

/**
 * Returns the visible texts that equal `name`, including those on a page that is closing. The label of a busy button
 * isn't visible.
 */
export const visibleLabels = (name: string): Element[] =>
  screen
    .queryAllByText(name, { includeHiddenElements: true })
    .filter((label) => !isInvisible(label));

/**
 * Presses a button that closes its page or sheet. Fails if the button's label is visible within a second after the
 * press: the customer could then press the button a second time.
 */
export async function pressUntilClosed(name: string): Promise<void> {
  await userEvent.press(screen.getByRole('button', { name }));
  for (let frame = 0; frame < 60; frame += 1) {
    await settle(16);
    expect(visibleLabels(name)).toHaveLength(0);
  }
}
