import { act, render, screen } from '@testing-library/react-native';
import { BasketBloc } from '../../blocs/basket_bloc';
import { BasketState } from '../../blocs/states/bloc_basket_state';
import { Cart } from '../../model/checkout/cart';
import { endLifetime } from '../../shared/singletons';
import { BasketBadge } from './basket_badge';

async function publish(totalQuantity?: number) {
  await act(async () => {
    const bloc = BasketBloc.instance();
    bloc.cart = totalQuantity === undefined ? undefined : new Cart({ totalQuantity });
    bloc.state.publish(new BasketState());
    await jest.advanceTimersByTimeAsync(100);
  });
}

test('keeps the last known quantity while the basket reloads, but not after another customer has signed in', async () => {
  await render(<BasketBadge />);
  await publish();
  expect(screen.queryByText(/\d/)).toBeNull();
  await publish(0);
  expect(screen.getByText('0')).toBeOnTheScreen();
  await publish(12);
  await publish();
  expect(screen.getByText('12')).toBeOnTheScreen();
  await act(async () => endLifetime('customer'));
  expect(screen.queryByText(/\d/)).toBeNull();
});
