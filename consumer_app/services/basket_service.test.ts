import { BasketMessage } from '../model/basket/basket_message';
import { Cart } from '../model/checkout/cart';
import { BasketService } from './basket_service';

const holiday = Object.assign(new BasketMessage(), { message: 'We are on holiday.' });

test.each([
  [1, 5, 'You need 1 more bottle to checkout.'],
  [2, 4, 'You need 2 more bottles to checkout.'],
  [0, 0, "You're ready to checkout."],
  [0, 1, 'You have 1 bottle in your basket, you can checkout now.'],
  [0, 12, 'You have 12 bottles in your basket, you can checkout now.'],
  [undefined, undefined, "You're ready to checkout."],
])(
  'says whether the customer can check out (missing bottles: %s, bottles in the basket: %s)',
  (missingBottles, totalNumberOfBottles, action) => {
    const cart = new Cart({ missingBottles, totalNumberOfBottles });
    const service = BasketService.instance();
    expect(service.getUserAction({ cart, basketMessage: new BasketMessage() })).toBe(action);
    expect(service.getUserAction({ cart, basketMessage: holiday })).toBe('We are on holiday.');
  },
);
