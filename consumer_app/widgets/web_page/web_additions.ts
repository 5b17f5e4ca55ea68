import { BasketBloc } from '../../blocs/basket_bloc';
import { BasketEventFetchSummary } from '../../blocs/events/bloc_basket_event';
import { UpdateCartEventAdd } from '../../blocs/events/bloc_update_cart_event';
import type { UpdateCartState } from '../../blocs/states/bloc_update_cart_state';
import { UpdateCartBloc } from '../../blocs/update_cart_bloc';
import { basketRoutes } from '../../routes/basket_routes';
import { webTexts } from '../../strings/uk/web_texts';
import { afterFrame } from '../../shared/after_frame';
import { parseLink } from '../../shared/link';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { showInvalidProduct } from '../add_to_basket/confirmations';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';

const { addedToBasket, addingToBasket } = webTexts;

/**
 * Adds a product to the basket when the customer follows a link for this, for example on a web page. Shows the outcome
 * even if that page was closed.
 */
export class WebAdditions {
  private readonly bloc = new UpdateCartBloc();
  private hideProgress = () => {};
  private isPageOpen = () => true;

  constructor() {
    const { state } = this.bloc;
    state.subscribe(() => this.handleState(state.latest));
  }

  /**
   * Adds the product, and then opens the basket if `redirectToCheckout` is true. Doesn't open the basket if `isOpen`
   * returns false, because the customer has closed the web page. `from` is the URL of that page.
   */
  add(
    productId: number,
    redirectToCheckout: boolean,
    from: string | undefined,
    isOpen = () => true,
  ): void {
    this.isPageOpen = isOpen;
    this.hideProgress = showSnackBar(addingToBasket, { replacesCurrent: true });
    const path = `web_page${parseLink(from ?? '')?.path ?? 'unknown'}`;
    this.bloc.emitEvent(new UpdateCartEventAdd({ productId, redirectToCheckout, path }));
  }

  private handleState(state: UpdateCartState | undefined): void {
    if (!state?.isFetching) this.hideProgress();
    if (state?.itemRejected) afterFrame(showInvalidProduct);
    if (!state?.itemUpdated) return;
    BasketBloc.instance().emitEvent(new BasketEventFetchSummary({ skipIfRecent: false }));
    afterFrame(() => {
      if (state.redirectToCheckout && this.isPageOpen()) {
        void rootNavigator.push(basketRoutes.basket, { showAppBar: true });
      } else showSnackBar(addedToBasket, { replacesCurrent: true });
    });
  }
}
