import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { AutoSizeGroup } from './auto_size_group';
import { AutoSizeLine } from './auto_size_line';

const hidden = { includeHiddenElements: true };

/** Fires the layout events of a line. `textWidths` are the widths of its label and amount at full size. */
async function simulateLayout(
  label: string,
  width: number,
  textWidths: [label: number, amount: number],
) {
  const [probe, shown] = screen.getAllByText(label, hidden);
  const line = shown!.parent!;
  const layout = (size: number) => ({ nativeEvent: { layout: { width: size } } });
  await fireEvent(line, 'layout', layout(width));
  await fireEvent(probe!, 'layout', layout(textWidths[0]));
  await fireEvent(screen.getAllByText(`£${label}`, hidden)[0]!, 'layout', layout(textWidths[1]));
}

const sizeOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style).fontSize;
const sizes = () => ['Now', '£Now', 'Saved', '£Saved'].map(sizeOf);

test('draws a label and its amount in the same font size, which all lines in an `AutoSizeGroup` share', async () => {
  const lines = ['Now', 'Saved'].map((label) => (
    <AutoSizeLine key={label} label={label} amount={`£${label}`} role="headlineMedium" />
  ));
  const { rerender } = await render(<>{lines}</>);
  await simulateLayout('Now', 130, [84, 63]);
  await simulateLayout('Saved', 130, [60, 40]);
  expect(sizes()).toEqual([15, 15, 18, 18]);

  await rerender(<AutoSizeGroup>{lines}</AutoSizeGroup>);
  await simulateLayout('Now', 130, [84, 63]);
  await simulateLayout('Saved', 130, [60, 40]);
  expect(sizes()).toEqual([15, 15, 15, 15]);
});
