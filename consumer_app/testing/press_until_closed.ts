import { screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { settle } from './settle';

type Element = ReturnType<typeof screen.getByText>;

const isInvisible = (element: Element | null): boolean =>
  element !== null &&
  (StyleSheet.flatten(element.props.style)?.opacity === 0 || isInvisible(element.parent));

/**
 * Returns the visible labels with this text, also on a page that is closing. A button hides its label while it is busy.
 */
export const visibleLabels = (name: string): Element[] =>
  screen
    .queryAllByText(name, { includeHiddenElements: true })
    .filter((label) => !isInvisible(label));

/** Presses a button whose page or sheet then closes. Fails if the button shows its label again before that. */
export async function pressUntilClosed(name: string): Promise<void> {
  await userEvent.press(screen.getByRole('button', { name }));
  for (let frame = 0; frame < 60; frame += 1) {
    await settle(16);
    expect(visibleLabels(name)).toHaveLength(0);
  }
}
