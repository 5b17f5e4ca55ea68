import { saveCustomerDetails } from '../../services/customer_details';
import { HoldLocationService } from '../../services/hold_location_service';
import { Loadable } from '../pieces/loadable';
import { CheckoutEventFetch } from '../events/bloc_checkout_event';
import type {
  CheckoutEventFetchHoldLocations,
  CheckoutEventSetBirthday,
  CheckoutEventSetGiftOrder,
  CheckoutEventSetHoldLocation,
  CheckoutEventToggleSignatureRequired,
  CheckoutEventUpdate,
} from '../events/bloc_checkout_event';
import { CheckoutState } from '../states/bloc_checkout_state';
import type { CheckoutChoices } from './checkout_choices';
import type { CheckoutLoader } from './checkout_loader';

/**
 * Applies the changes that the customer makes in the checkout, such as another address. Reloads the checkout if prices
 * or delivery dates depend on the change.
 */
export class CheckoutChanges {
  /**
   * The delivery instruction that was selected before "Signature required" was turned on. It is selected again when the
   * customer turns that off, if it is still offered.
   */
  private previousInstructionId: number | undefined;

  constructor(
    private readonly bloc: CheckoutChoices,
    private readonly loader: CheckoutLoader,
  ) {}

  async *update({ choice }: CheckoutEventUpdate) {
    const { bloc } = this;
    const cart = bloc.checkout?.cart;
    if (!cart) return;
    const { preorderShippingAddressId, shippingAddressId, shipMethodCode } = choice;
    if (shippingAddressId !== undefined) {
      bloc.selectedShippingAddressId = cart.shippingAddressId = shippingAddressId;
      bloc.holdLocation = bloc.pendingStore = undefined;
      this.loader.trackDeliveryRange();
    }
    if (preorderShippingAddressId !== undefined) {
      bloc.preorderShippingAddressId = preorderShippingAddressId;
      bloc.preorderHoldLocation = undefined;
    }
    cart.selectedMethod = shipMethodCode ?? cart.selectedMethod;
    const { deliveryInstructionId, deliveryInstructionText } = choice;
    const address = bloc.checkout?.selectedShippingAddress;
    if (address && deliveryInstructionId !== undefined) this.setInstruction(deliveryInstructionId);
    if (address && deliveryInstructionText !== undefined) {
      bloc.deliveryInstructionText = deliveryInstructionText;
      address.deliveryInstructionText = deliveryInstructionText;
    }
    if (choice.cardId !== undefined) {
      bloc.selectedCardId = cart.cardId = choice.cardId;
      cart.cardVerificationAttempts = 0;
    }
    if (choice.billingAddressId !== undefined) {
      bloc.selectedBillingAddressId = cart.billingAddressId = choice.billingAddressId;
    }
    const needsReload = [shippingAddressId, preorderShippingAddressId, shipMethodCode].some(
      (value) => value !== undefined,
    );
    if (needsReload) yield* this.loader.fetch(new CheckoutEventFetch(shipMethodCode));
    else yield this.progressState();
  }

  async *setGiftOrder({ giftMessage, isGiftOrder }: CheckoutEventSetGiftOrder) {
    this.bloc.isGiftOrder = isGiftOrder;
    this.bloc.giftMessage = giftMessage ?? this.bloc.giftMessage;
    // Require a signature. Without it, the carrier could leave the gift outside.
    if (isGiftOrder) this.requireSignature();
    yield this.progressState();
  }

  async *toggleSignature({ signatureRequired }: CheckoutEventToggleSignatureRequired) {
    const { bloc } = this;
    if (signatureRequired || !bloc.signatureRequired) this.requireSignature();
    else {
      const isStillOffered = bloc.instructions?.some(({ id }) => id === this.previousInstructionId);
      this.setInstruction(isStillOffered ? this.previousInstructionId : bloc.instructions?.[0]?.id);
      bloc.signatureRequired = false;
    }
    yield this.progressState();
  }

  async *setBirthday(event: CheckoutEventSetBirthday) {
    yield new CheckoutState({ isFetching: true });
    const caller = { event, bloc: this.bloc };
    const { birthday } = event;
    const outcome = await saveCustomerDetails(birthday, {}, caller);
    if (outcome === 'done') yield* this.loader.fetch(new CheckoutEventFetch());
    else yield new CheckoutState({ hasNetworkFailure: true });
  }

  /** Loads the pick-up stores near an address. A failure doesn't affect the checkout. */
  async *fetchStores(event: CheckoutEventFetchHoldLocations) {
    const { bloc } = this;
    const service = HoldLocationService.instance();
    const page = {
      emitEvent: () => bloc.emitEvent(event),
      canHandle: () => !event.isPageClosed && bloc.canHandle(event),
    };
    // Drop the stores near the previous address.
    bloc.holdLocations = new Loadable();
    yield* bloc.holdLocations.load(
      () => service.fetchHoldLocations(event.shippingAddressId, { event, bloc: page }),
      () => this.progressState(),
    );
  }

  async *chooseStore(event: CheckoutEventSetHoldLocation) {
    const { bloc } = this;
    const { newHoldLocation, preorder, shippingAddressId } = event;
    if (!preorder) bloc.pendingStore = newHoldLocation;
    yield new CheckoutState({ isFetching: true });
    let isLatestChoice = preorder;
    const store = await HoldLocationService.instance()
      .setHoldLocation(newHoldLocation, shippingAddressId, { event, bloc })
      .finally(() => {
        // The customer may have chosen another store or address while this request was in flight. Then ignore the
        // response, unless the store is for pre-orders.
        if (bloc.pendingStore !== newHoldLocation) return;
        isLatestChoice = true;
        bloc.pendingStore = undefined;
      });
    // Change nothing if the store could not be saved, or if the response is ignored.
    if (!store || !isLatestChoice) yield this.progressState();
    else if (preorder) {
      bloc.preorderHoldLocation = store;
      bloc.preorderShippingAddressId = store.id;
      yield this.progressState();
    } else {
      bloc.holdLocation = store;
      bloc.selectedShippingAddressId = undefined;
      if (bloc.checkout?.cart) bloc.checkout.cart.shippingAddressId = store.id;
      yield* this.loader.fetch(new CheckoutEventFetch());
    }
  }

  private progressState(): CheckoutState {
    return new CheckoutState(this.loader.progress);
  }

  private requireSignature(): void {
    const { bloc } = this;
    const signatureInstruction = bloc.checkout?.instructions?.find((each) => each?.signatureOnly);
    if (!signatureInstruction) return;
    if (!bloc.signatureRequired) {
      this.previousInstructionId =
        bloc.selectedDeliveryInstructionId ??
        bloc.checkout?.selectedShippingAddress?.deliveryInstructionId;
    }
    this.setInstruction(signatureInstruction.id);
    bloc.signatureRequired = true;
  }

  private setInstruction(id: number | undefined): void {
    this.bloc.selectedDeliveryInstructionId = id;
    const address = this.bloc.checkout?.selectedShippingAddress;
    if (address) address.deliveryInstructionId = id;
  }
}
