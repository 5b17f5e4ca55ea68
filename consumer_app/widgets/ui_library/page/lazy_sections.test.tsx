import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Animated, Text } from 'react-native';
import { settle } from '../../../testing/settle';
import { useSectionLoading } from './section_loading';
import { LazySections } from './lazy_sections';

test('renders the sections below a long section once the long one was collapsed', async () => {
  const sections = Array.from({ length: 12 }, (_, index) => <Text key={index}>Section</Text>);
  await render(<LazySections offset={new Animated.Value(0)}>{sections}</LazySections>);
  const takeHeight = (height: number) =>
    fireEvent(screen.getAllByText('Section')[0]!.parent!, 'layout', {
      nativeEvent: { layout: { y: 300, height } },
    });
  await takeHeight(9000);
  await settle();
  expect(screen.getAllByText('Section').length).toBeLessThan(12);
  await takeHeight(400);
  await waitFor(() => expect(screen.getAllByText('Section')).toHaveLength(12));
});

test.each([
  ['has loaded', (come: () => void) => act(come)],
  ['takes too long', () => settle(10_000)],
])('renders nothing below a loading section until it %s', async (_, end) => {
  let come = () => {};
  function Late() {
    const [hasCome, setHasCome] = useState(false);
    come = () => setHasCome(true);
    return <Text>{useSectionLoading(!hasCome) ? 'On its way' : 'Here'}</Text>;
  }
  const sections = [<Late key="late" />, <Text key="below">Below</Text>];
  await render(
    <LazySections offset={new Animated.Value(0)} first={1}>
      {sections}
    </LazySections>,
  );
  await settle(5_000);
  expect(screen.queryByText('Below')).toBeNull();
  await end(come);
  await settle();
  expect(screen.getByText('Here')).toBeOnTheScreen();
  expect(screen.getByText('Below')).toBeOnTheScreen();
});
