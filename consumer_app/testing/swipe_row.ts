import { fireEvent, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

type ShownView = ReturnType<typeof screen.getByRole>;

/** Scrolls the row that contains this view. `screens` is the new scroll offset, in screen widths. */
export async function swipeRow(view: ShownView, screens: number): Promise<void> {
  let row = view;
  while (row.type !== 'RCTScrollView') row = row.parent!;
  const x = screens * Dimensions.get('window').width;
  await fireEvent.scroll(row, { nativeEvent: { contentOffset: { x, y: 0 } } });
}
