import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Animated, Text } from 'react-native';
import { settle } from '../../../testing/settle';
import { LazySections } from './lazy_sections';

test('the sections below a long one appear once it is closed', async () => {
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
