import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Animated, Text } from 'react-native';
import { settle } from '../../../testing/settle';
import { useSectionLoading } from './section_loading';
import { LazySections } from './lazy_sections';

test('renders more sections after a long section above them was collapsed', async () => {
  const sections = Array.from({ length: 12 }, (_, index) => <Text key={index}>Section</Text>);
  await render(<LazySections offset={new Animated.Value(0)}>{sections}</LazySections>);
  const setHeight = (height: number) =>
    fireEvent(screen.getAllByText('Section')[0]!.parent!, 'layout', {
      nativeEvent: { layout: { y: 300, height } },
    });
  await setHeight(9000);
  await settle();
  expect(screen.getAllByText('Section').length).toBeLessThan(12);
  await setHeight(400);
  await waitFor(() => expect(screen.getAllByText('Section')).toHaveLength(12));
});

test.each([
  ['has loaded', (finishLoading: () => void) => act(finishLoading)],
  ['takes too long', () => settle(10_000)],
])('renders nothing below a loading section until it %s', async (_, endLoading) => {
  let finishLoading = () => {};
  function SlowSection() {
    const [hasLoaded, setHasLoaded] = useState(false);
    finishLoading = () => setHasLoaded(true);
    return <Text>{useSectionLoading(!hasLoaded) ? 'On its way' : 'Here'}</Text>;
  }
  const sections = [<SlowSection key="slow" />, <Text key="below">Below</Text>];
  await render(
    <LazySections offset={new Animated.Value(0)} initialCount={1}>
      {sections}
    </LazySections>,
  );
  await settle(5_000);
  expect(screen.queryByText('Below')).toBeNull();
  await endLoading(finishLoading);
  await settle();
  expect(screen.getByText('Here')).toBeOnTheScreen();
  expect(screen.getByText('Below')).toBeOnTheScreen();
});
