import { BasketBloc } from '../../blocs/basket_bloc';
import { BasketEventFetchSummary } from '../../blocs/events/bloc_basket_event';
import { UpdateCartEventAdd } from '../../blocs/events/bloc_update_cart_event';
import type { UpdateCartState } from '../../blocs/states/bloc_update_cart_state';
import { UpdateCartBloc } from '../../blocs/update_cart_bloc';
import { basketRoutes } from '../../routes/basket_routes';
import { webTexts } from '../../strings/uk/web_texts';
import { afterFrame } from '../../shared/after_frame';
import { followUp } from '../../shared/event_origin';
import { createDoubleTapFilter } from '../../shared/double_taps';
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
  private latest: { productId: number; isFirstTap: () => boolean } | undefined;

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
    // Ignore the second tap of a double tap: the web page stays visible after the first one.
    if (this.latest?.productId !== productId) {
      this.latest = { productId, isFirstTap: createDoubleTapFilter() };
    }
    if (!this.latest.isFirstTap()) return;
    this.isPageOpen = isOpen;
    this.hideProgress = showSnackBar(addingToBasket, { replacesCurrent: true });
    const path = `web_page${parseLink(from ?? '')?.path ?? 'unknown'}`;
    this.bloc.emitEvent(new UpdateCartEventAdd({ productId, redirectToCheckout, path }));
  }

  private handleState(state: UpdateCartState | undefined): void {
    if (!state?.isFetching) this.hideProgress();
    if (state?.itemRejected) afterFrame(showInvalidProduct);
    if (!state?.itemUpdated) return;
    const summary = new BasketEventFetchSummary({ skipIfRecent: false });
    BasketBloc.instance().emitEvent(followUp(summary, state));
    afterFrame(() => {
      if (state.redirectToCheckout && this.isPageOpen()) {
        void rootNavigator.push(basketRoutes.basket, { showAppBar: true });
      } else showSnackBar(addedToBasket, { replacesCurrent: true });
    });
  }
}
