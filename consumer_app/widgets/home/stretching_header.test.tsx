import { act, render, screen } from '@testing-library/react-native';
import { Animated, Text } from 'react-native';
import { StretchingHeader } from './stretching_header';

test('stretches the header upwards when the page is pulled down, to fill the gap above it', async () => {
  const offset = new Animated.Value(0);
  await render(
    <StretchingHeader offset={offset} height={350}>
      <Text>Offers</Text>
    </StretchingHeader>,
  );
  for (const [scrolled, height, marginTop] of [
    [-30, 380, -30],
    [0, 350, 0],
    [200, 350, 0],
  ] as const) {
    await act(() => offset.setValue(scrolled));
    expect(screen.root).toHaveStyle({ height, marginTop });
  }
});
