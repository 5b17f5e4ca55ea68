import type { BasketBloc } from '../../blocs/basket_bloc';
import { strings } from '../../services/string_service';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';
import { TopSheet } from '../sheet/top_sheet';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';
import { priceOf } from './add_to_basket_button';
import type { AdditionProps } from './additions';
import { BasketSheet } from './basket_sheet';

/** Shows the added product and the basket's size at the top of the screen. */
export function showBasketSheet(
  button: AdditionProps,
  message: string,
  { bloc, openBasket }: { bloc: BasketBloc; openBasket: () => void },
): TopSheet {
  const sheet = new TopSheet();
  const content = (
    <BasketSheet
      product={button.product}
      price={priceOf(button)}
      bloc={bloc}
      onViewBasket={openBasket}
    />
  );
  sheet.buildBar(content, message);
  sheet.updateBar();
  return sheet;
}

export function showInvalidProduct(): void {
  const { holdUp, ok } = strings.shared;
  const message = texts.invalidProduct;
  const dismiss = {
    label: ok,
    eventName: 'dismiss_add_to_basket_popup',
    eventProperties: () => ({ title: holdUp, message }),
  };
  void showAlertDialog({ title: holdUp, content: message, buttons: [dismiss] });
}
