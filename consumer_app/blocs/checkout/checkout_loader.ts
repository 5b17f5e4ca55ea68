import type { Address } from '../../model/checkout/address';
import type { Cart } from '../../model/checkout/cart';
import type { Checkout } from '../../model/checkout/checkout';
import { fetchCheckoutContent } from '../../services/checkout_content_service';
import { CheckoutService } from '../../services/checkout_service';
import { knownBirthday } from '../../services/customer_details';
import { HeapService } from '../../services/heap_service';
import { BasketBloc } from '../basket_bloc';
import { RequestSequence } from '../pieces/request_sequence';
import type { CheckoutEventFetch } from '../events/bloc_checkout_event';
import { CheckoutState } from '../states/bloc_checkout_state';
import type { CheckoutChoices } from './checkout_choices';
import { definedItems } from '../../shared/defined_items';

/** Loads the checkout, and applies the customer's choices to it. */
export class CheckoutLoader {
  private readonly loads = new RequestSequence();
  private isLoading = false;
  private hasFailed = false;
  private hasRequestedContent = false;
  /**
   * The delivery option that the customer has just chosen. Each request contains it until the back end has accepted or
   * refused it, so a retry doesn't lose it.
   */
  private pendingMethod: string | undefined;

  constructor(private readonly bloc: CheckoutChoices) {}

  /**
   * The progress of the latest load. Include it in the states after other changes, because views read only the latest
   * state.
   */
  get progress(): Partial<CheckoutState> {
    if (this.isLoading) return { isFetching: true };
    return this.hasFailed ? { hasNetworkFailure: true } : { isLoaded: true };
  }

  async *fetch(event: CheckoutEventFetch) {
    const hasNewContent = this.loadContent(event);
    yield new CheckoutState({ isFetching: true });
    const state = await this.load(event);
    if (state) yield state;
    // The checkout can appear before the editors' texts have loaded. Render it again to add them.
    const isShown = (await hasNewContent) && this.bloc.currentState?.isLoaded;
    if (isShown) yield new CheckoutState({ isLoaded: true });
    if (state?.isLoaded) this.trackDeliveryRange();
  }

  /**
   * Loads the checkout, and returns the state to publish. Returns `undefined` if a later load has started, which makes
   * this response stale.
   */
  async load(event: CheckoutEventFetch, isCorrection = false): Promise<CheckoutState | undefined> {
    const { bloc } = this;
    const { isLatest } = this.loads.begin();
    this.isLoading = true;
    bloc.expectedBadgeQuantity = BasketBloc.instance().cartSummary?.totalQuantity;
    const { holdLocation, selectedShippingAddressId } = bloc;
    const addressId =
      selectedShippingAddressId ?? holdLocation?.id ?? bloc.checkout?.cart?.shippingAddressId;
    const { shipMethodCode = this.pendingMethod } = event;
    this.pendingMethod = shipMethodCode;
    const query = {
      ...(addressId !== undefined && { addressId }),
      ...(shipMethodCode !== undefined && { shipMethodCode }),
    };
    const checkout = await CheckoutService.instance().fetchCheckout(
      query,
      { event, bloc },
      {
        // After the first load, prompt for the password without leaving the page: the login page would lose the
        // customer's choices.
        allowReauthCancel: bloc.currentState?.isPlacingOrder || (bloc.checkout && 'resend'),
        onRefused: () => {
          // Forget the refused delivery option: a retry with it would be refused, too.
          this.pendingMethod = undefined;
        },
      },
    );
    if (!isLatest()) return undefined;
    this.isLoading = false;
    this.hasFailed = !checkout;
    if (!checkout) return new CheckoutState({ hasNetworkFailure: true });
    this.pendingMethod = undefined;
    const previousCart = bloc.checkout?.cart;
    bloc.checkout = checkout;
    if (!bloc.addresses(true)?.length) {
      return new CheckoutState({ isFetching: true, needsAddress: true });
    }
    const pricedAddressId = checkout.cart?.shippingAddressId;
    this.applyChoices(checkout);
    this.removeUnavailable(checkout, previousCart);
    // Check whether the prices and dates in the response are for the selected address. If not, reload once.
    const isForSelectedAddress = [pricedAddressId, addressId].includes(
      checkout.cart?.shippingAddressId,
    );
    if (!isForSelectedAddress && !isCorrection) return this.load(event, true);
    if (!knownBirthday()) return new CheckoutState({ isFetching: true, needsBirthday: true });
    this.applyInstructions(checkout);
    return new CheckoutState({ isLoaded: true });
  }

  trackDeliveryRange(): void {
    const content = this.bloc.getDeliveryRangeOverride();
    if (content === undefined) return;
    HeapService.instance().track('delivery_range_override', { properties: () => ({ content }) });
  }

  private async loadContent(event: CheckoutEventFetch): Promise<boolean> {
    if (this.hasRequestedContent) return false;
    this.hasRequestedContent = true;
    const content = await fetchCheckoutContent({ event, bloc: this.bloc });
    if (content) this.bloc.content = content;
    else this.hasRequestedContent = false;
    return content !== undefined;
  }

  private applyChoices({ cart }: Checkout): void {
    const { selectedBillingAddressId, selectedCardId, selectedShippingAddressId } = this.bloc;
    if (!cart) return;
    cart.cardId = selectedCardId ?? cart.cardId;
    cart.billingAddressId = selectedBillingAddressId ?? cart.billingAddressId;
    cart.shippingAddressId = selectedShippingAddressId ?? cart.shippingAddressId;
  }

  /**
   * Selects another address if the selected one no longer exists, and deselects a card that no longer exists. Otherwise
   * the order could use an address or a card that the screen doesn't show.
   */
  private removeUnavailable({ cards = [], cart }: Checkout, previousCart: Cart | undefined): void {
    if (!cart) return;
    const { bloc } = this;
    const addresses = bloc.addresses(true) ?? [];
    const firstAvailable = (
      ids: (number | undefined)[],
      isDefault: (address: Address) => boolean | undefined,
      fallback = addresses[0],
    ) =>
      ids.find((id) => addresses.some((address) => address.id === id)) ??
      (addresses.find(isDefault) ?? fallback)?.id;
    const { holdLocation, preorderHoldLocation } = bloc;
    if (holdLocation?.id === undefined || cart.shippingAddressId !== holdLocation.id) {
      const ids = [cart.shippingAddressId, previousCart?.shippingAddressId];
      cart.shippingAddressId = firstAvailable(ids, (each) => each.defaultShipping);
    }
    if (bloc.selectedShippingAddressId !== undefined) {
      bloc.selectedShippingAddressId = cart.shippingAddressId;
    }
    const preorderAddressId = bloc.preorderShippingAddressId ?? cart.shippingAddressId;
    if (preorderAddressId !== preorderHoldLocation?.id) {
      bloc.preorderShippingAddressId = firstAvailable(
        [preorderAddressId],
        (each) => each.defaultShipping,
      );
    }
    const billingIds = [cart.billingAddressId, previousCart?.billingAddressId];
    cart.billingAddressId = firstAvailable(
      billingIds,
      (each) => each.defaultBilling,
      // Customers can't be billed at a pick-up store.
      addresses.find((each) => !each.isHoldLocation),
    );
    if (!cards.some((card) => card && card.id === cart.cardId)) cart.cardId = undefined;
  }

  private applyInstructions(checkout: Checkout): void {
    const { bloc } = this;
    const { instructions = [], selectedShippingAddress: address } = checkout;
    if (address) {
      address.deliveryInstructionId =
        bloc.selectedDeliveryInstructionId ?? address.deliveryInstructionId;
      address.deliveryInstructionText =
        bloc.deliveryInstructionText ?? address.deliveryInstructionText;
    }
    if (instructions.length > 0) {
      const allInstructions = definedItems(instructions);
      // The first delivery instruction is the default. Keep it first after a reload, because the back end can list the
      // instructions in another sequence.
      const defaultId = bloc.instructions?.[0]?.id;
      bloc.instructions = allInstructions
        .filter((each) => !each.signatureOnly)
        .sort((one, other) => Number(other.id === defaultId) - Number(one.id === defaultId));
      if (address && bloc.signatureRequired) {
        // "Signature required" is stored as a delivery instruction. If the selected address has no instruction, use
        // this one, so that the option stays on.
        address.deliveryInstructionId ??= allInstructions.find((each) => each.signatureOnly)?.id;
      }
      const id = address?.deliveryInstructionId;
      if (id !== undefined) {
        bloc.signatureRequired = allInstructions.some(
          (each) => each.id === id && each.signatureOnly,
        );
      }
    }
  }
}
