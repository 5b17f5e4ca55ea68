import { BasketEventFetch, BasketEventFetchSummary } from '../../blocs/events/bloc_basket_event';
import type { UpdateCartState } from '../../blocs/states/bloc_update_cart_state';
import { updateCartBlocProvider } from '../../blocs/update_cart_bloc';
import type { UpdateCartBloc } from '../../blocs/update_cart_bloc';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { basketRoutes } from '../../routes/basket_routes';
import { goToTab } from '../../services/links/open_page';
import { afterFrame } from '../../shared/after_frame';
import { reportError } from '../../shared/error_reporter';
import { followUp } from '../../shared/event_origin';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import type { PageNavigator } from '../../shared/navigation/page_navigator';
import type { ProviderContainer } from '../../shared/provider_container';
import { fill } from '../../shared/fill';
import { basketBlocProvider } from '../../top_level_providers';
import type { TopSheet } from '../sheet/top_sheet';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';

/** The product that a button adds to the basket, and how the app confirms the addition. */
export interface AdditionProps {
  product: AbstractProduct;
  /** The price to show. By default, the product's own price. */
  price?: string | undefined;
  /** How the app confirms that the product was added. By default, with a sheet at the top of the screen. */
  confirmationType?: ConfirmationType | undefined;
  suppressConfirmation?: boolean | undefined;
  /**
   * Set if the confirmation's button should open the basket's tab. By default, it opens the basket on top of the
   * current page.
   */
  openBasketTab?: boolean | undefined;
  /** Set on pages that show the basket, to reload its lines after every addition. */
  reloadsBasket?: boolean | undefined;
  /** Called after every successful addition. */
  postAddEvent?: (() => void) | undefined;
}

/** Loads the code of the confirmations only when needed: in most sessions, the customer adds no product. */
const loadConfirmations = () => import('./confirmations');

/**
 * Shows a confirmation for each product that a button adds to the basket, unless `suppressConfirmation` is set. Also
 * refreshes the number of items in the basket. Does both even after the customer has left the button's page.
 */
export class Additions {
  /** Each button has its own bloc. With a shared one, every button would confirm the additions of all others. */
  readonly bloc: UpdateCartBloc;
  private readonly shownSheets: TopSheet[] = [];

  constructor(
    private button: AdditionProps,
    private readonly container: ProviderContainer,
    private readonly navigator: PageNavigator,
  ) {
    this.bloc = container.refresh(updateCartBlocProvider);
    const { state } = this.bloc;
    state.subscribe(() => this.react(state.latest));
  }

  update(button: AdditionProps): void {
    this.button = button;
  }

  private react(state: UpdateCartState | undefined): void {
    if (state?.itemRejected) {
      loadConfirmations().then(
        (confirmations) => afterFrame(confirmations.showInvalidProduct),
        reportError,
      );
    }
    if (!state?.itemUpdated) return;
    const summary = new BasketEventFetchSummary({ skipIfRecent: false });
    this.container.read(basketBlocProvider).emitEvent(followUp(summary, state));
    afterFrame(() => {
      if (!this.button.suppressConfirmation) this.confirm().catch(reportError);
      if (this.button.reloadsBasket) this.reloadBasket(state);
      this.button.postAddEvent?.();
    });
  }

  private reloadBasket(cause: UpdateCartState): void {
    this.container.read(basketBlocProvider).emitEvent(followUp(new BasketEventFetch(), cause));
  }

  private async confirm(): Promise<void> {
    const { button, openBasket } = this;
    const { confirmationType, product } = button;
    const message = fill(texts.addedToBasket, { product: product.name ?? '' });
    if (confirmationType === ConfirmationType.snackBar) {
      const action = { label: texts.view, onPress: openBasket };
      showSnackBar(message, { replacesCurrent: true, action });
      return;
    }
    const { showBasketSheet } = await loadConfirmations();
    const bloc = this.container.read(basketBlocProvider);
    this.shownSheets.push(showBasketSheet(button, message, { bloc, openBasket }));
  }

  private readonly openBasket = () => {
    for (const sheet of this.shownSheets.splice(0)) sheet.dismissBar();
    // The snack bar stays visible when the customer selects another tab, which hides the button's stack.
    const navigator = this.navigator.isVisible() ? this.navigator : rootNavigator;
    if (this.button.openBasketTab) goToTab('/basket');
    else void navigator.push(basketRoutes.basket, { showAppBar: true });
  };
}
