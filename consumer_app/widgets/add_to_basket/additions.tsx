import { BottomNavigationBloc } from '../../blocs/bottom_navigation_bloc';
import { BasketEventFetchSummary } from '../../blocs/events/bloc_basket_event';
import { BottomNavigationEventNavigate } from '../../blocs/events/bloc_bottom_navigation_event';
import type { UpdateCartState } from '../../blocs/states/bloc_update_cart_state';
import { updateCartBlocProvider } from '../../blocs/update_cart_bloc';
import type { UpdateCartBloc } from '../../blocs/update_cart_bloc';
import { basketRoutes } from '../../routes/basket_routes';
import { strings } from '../../services/string_service';
import { afterFrame } from '../../shared/after_frame';
import type { PageNavigator } from '../../shared/navigation/page_navigator';
import type { ProviderContainer } from '../../shared/provider_container';
import { fill } from '../../strings_config';
import { basketBlocProvider } from '../../top_level_providers';
import { TopSheet } from '../sheet/top_sheet';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { showSnackBar } from '../ui_library/messages/snack_bar';
import type { AddToBasketButtonProps } from './add_to_basket_button';
import { BasketSheet } from './basket_sheet';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';

/**
 * What one button has put into the basket, and what follows from that. It goes on when the customer
 * has left the button's page: the product is in the basket all the same.
 */
export class Additions {
  /** The button's own, so that it never hears of another one's additions. */
  readonly bloc: UpdateCartBloc;
  private readonly shownSheets: TopSheet[] = [];

  constructor(
    private button: AddToBasketButtonProps,
    private readonly container: ProviderContainer,
    private readonly navigator: PageNavigator,
  ) {
    this.bloc = container.refresh(updateCartBlocProvider);
    const { state } = this.bloc;
    state.subscribe(() => this.react(state.latest));
  }

  follow(button: AddToBasketButtonProps): void {
    this.button = button;
  }

  private react(state: UpdateCartState | undefined): void {
    if (state?.itemRejected) afterFrame(showInvalidProduct);
    if (!state?.itemUpdated) return;
    const summary = new BasketEventFetchSummary({ skipIfRecent: false });
    this.container.read(basketBlocProvider).emitEvent(summary);
    afterFrame(() => {
      if (!this.button.suppressConfirmation) this.confirm();
      this.button.postAddEvent?.();
    });
  }

  private confirm(): void {
    const { confirmationType, productName } = this.button;
    const message = fill(texts.addedToBasket, { product: productName });
    if (confirmationType === ConfirmationType.snackBar) {
      const action = { label: texts.view, onPress: this.openBasket };
      showSnackBar(message, { replacesCurrent: true, action });
      return;
    }
    const sheet = new TopSheet();
    const bloc = this.container.read(basketBlocProvider);
    const content = <BasketSheet {...this.button} bloc={bloc} onViewBasket={this.openBasket} />;
    sheet.buildBar(content, message);
    sheet.updateBar();
    this.shownSheets.push(sheet);
  }

  private readonly openBasket = () => {
    for (const sheet of this.shownSheets.splice(0)) sheet.dismissBar();
    if (this.button.openBasketTab) {
      BottomNavigationBloc.instance().emitEvent(new BottomNavigationEventNavigate(['/basket']));
    } else void this.navigator.push(basketRoutes.basket, { showAppBar: true });
  };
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
