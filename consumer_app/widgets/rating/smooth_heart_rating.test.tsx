import { fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { RatingHearts } from './rating_hearts';
import { SmoothHeartRating, ratingAt } from './smooth_heart_rating';

test.each([
  [0, 0.5],
  [120, 2],
  [168, 3],
  [900, 5],
])('converts a touch %s points from the left edge to a rating of %s hearts', (x, rating) => {
  expect(ratingAt(x)).toBe(rating);
});

test('lets screen readers read the rating, and change it by half a heart', async () => {
  const onChanged = jest.fn();
  const { rerender } = await render(<SmoothHeartRating rating={3.2} onChanged={onChanged} />, {
    wrapper: GestureHandlerRootView,
  });
  const hearts = () => screen.getByLabelText('How much did you like it?');
  expect(hearts()).toHaveAccessibilityValue({ now: 3.5, text: '3.5 of 5 hearts' });
  const act = (actionName: string) =>
    fireEvent(hearts(), 'accessibilityAction', { nativeEvent: { actionName } });
  await act('increment');
  await act('decrement');
  await rerender(<SmoothHeartRating rating={undefined} onChanged={onChanged} />);
  expect(hearts()).toHaveAccessibilityValue({ text: 'No hearts yet' });
  await act('decrement');
  expect(onChanged.mock.calls).toEqual([[4], [3], [0.5]]);

  await rerender(<RatingHearts rating={4.9} />);
  expect(screen.getByLabelText('4.9 of 5 hearts')).toBeOnTheScreen();
});
