import { act, render, screen, userEvent } from '@testing-library/react-native';
import { ChangeEvent } from '../../blocs/pieces/change_bloc';
import { noResponse, scriptedBackEnd } from '../../testing/back_end';
import { pressUntilClosed } from '../../testing/press_until_closed';
import { settle } from '../../testing/settle';
import { somePage } from '../../testing/some_page';
import { AppNavigation } from '../navigation/app_navigation';
import { showSkipRatingSheet } from './rating_sheet';

test('calls `onChanged` after a skip, unless the back end has refused the skip', async () => {
  const call = 'DELETE customer/product/product-rating-delete?productId=7';
  const { responses, calls } = scriptedBackEnd({ [call]: { status: 400 } });
  await render(<AppNavigation first={somePage} />);
  const onChanged = jest.fn();
  const show = () => showSkipRatingSheet({ product: { id: 7, name: 'Rioja' }, onChanged });
  await act(() => {
    show();
    show();
  });
  await settle();
  const skip = async () => {
    await userEvent.press(screen.getByRole('button', { name: 'Skip' }));
    await settle();
  };
  await skip();
  expect(onChanged).not.toHaveBeenCalled();
  responses[call] = noResponse;
  await skip();
  expect(onChanged).toHaveBeenCalledTimes(1);
  responses[call] = {};
  await skip();
  expect(onChanged).toHaveBeenCalledTimes(2);
  expect(screen.queryByText(/skip rating/)).toBeNull();
  expect(calls).toEqual([call, call, call]);
});

test('offers "Retry" if skipping a rating fails after the sheet was closed', async () => {
  const call = 'DELETE customer/product/product-rating-delete?productId=7';
  let fail = () => {};
  const response = new Promise<void>((resolve) => (fail = resolve));
  const { reports } = scriptedBackEnd({ [call]: () => response.then(() => ({ status: 400 })) });
  await render(<AppNavigation first={somePage} />);
  await act(() => showSkipRatingSheet({ product: { id: 7 }, onChanged: () => {} }));
  await settle();
  await userEvent.press(screen.getByRole('button', { name: 'Skip' }));
  await userEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  await settle();
  // Wait until the view of the closed sheet is unmounted.
  await settle();
  fail();
  await settle();
  expect(reports).toMatchObject([{ request: { event: expect.any(ChangeEvent) } }]);
});

test('shows a spinner instead of "Skip" until the sheet has closed', async () => {
  const { calls } = scriptedBackEnd({
    'DELETE customer/product/product-rating-delete?productId=7': {},
  });
  await render(<AppNavigation first={somePage} />);
  await act(() => showSkipRatingSheet({ product: { id: 7 }, onChanged: () => {} }));
  await settle();
  await pressUntilClosed('Skip');
  expect(calls).toHaveLength(1);
});
