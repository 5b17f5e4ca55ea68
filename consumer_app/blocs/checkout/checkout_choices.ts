import type { Address } from '../../model/checkout/address';
import type { Checkout } from '../../model/checkout/checkout';
import type { HoldLocation } from '../../model/checkout/hold_location';
import type { Instruction } from '../../model/checkout/instruction';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import { CheckoutContent } from '../../services/checkout_content_service';
import { BlocEventStateBase } from '../bloc_event_state_base';
import type { CheckoutEvent } from '../events/bloc_checkout_event';
import { Loadable } from '../pieces/loadable';
import type { CheckoutState } from '../states/bloc_checkout_state';
import { checkoutTexts } from '../../strings/uk/checkout_texts';
import { definedItems } from '../../shared/defined_items';

/**
 * Stores what the customer has chosen in this checkout, such as the delivery address. A reload keeps the choices that
 * still exist.
 */
export abstract class CheckoutChoices extends BlocEventStateBase<CheckoutEvent, CheckoutState> {
  selectedDeliveryInstructionId: number | undefined;
  deliveryInstructionText: string | undefined;
  selectedCardId: number | undefined;
  selectedShippingAddressId: number | undefined;
  selectedBillingAddressId: number | undefined;
  preorderShippingAddressId: number | undefined;
  /**
   * The pick-up store, if the customer has chosen it from the list of stores nearby. If they have chosen a store from
   * their own addresses, its id is in `selectedShippingAddressId` instead.
   */
  holdLocation: HoldLocation | undefined;
  preorderHoldLocation: HoldLocation | undefined;
  /**
   * The pick-up store that was just chosen. Shown at once, but nothing can be ordered until the back end has saved it.
   */
  pendingStore: HoldLocation | undefined;
  signatureRequired = false;
  isGiftOrder = false;
  giftMessage: string | undefined;

  /**
   * True while the extra product that the checkout offers is being added to the basket, and during the reload that
   * follows. The total on the screen is then outdated.
   */
  isAddingUpsell = false;
  hasAddedUpsell = false;

  /** True while `isAddingUpsell` is true, or `pendingStore` is being saved. The app then ignores taps on "Buy". */
  get isChanging(): boolean {
    return this.isAddingUpsell || this.pendingStore !== undefined;
  }

  /** The pick-up stores near the address of the latest `CheckoutEventFetchHoldLocations`. */
  holdLocations = new Loadable<HoldLocation[]>();
  checkout: Checkout | undefined;
  /**
   * The quantity that the basket's badge should show. If it shows another one, the basket was changed outside of the
   * checkout.
   */
  expectedBadgeQuantity: number | undefined;
  /** The delivery instructions to choose from, such as "Leave in the porch". None of them requires a signature. */
  instructions: Instruction[] | undefined;
  content = new CheckoutContent();
  orderPlacedResponse: OrderPlacedResponse | undefined;

  /**
   * True if the basket's quantity was changed outside of the checkout, so that the checkout must reload.
   * `badgeQuantity` is the quantity that the basket's badge shows now.
   */
  isOutdatedBy(badgeQuantity: number | undefined): boolean {
    const checkoutQuantity = this.checkout?.cart?.totalQuantity;
    if (badgeQuantity === undefined || checkoutQuantity === undefined) return false;
    // After the checkout has added a product, the badge shows the old quantity for a moment. Expect the new one only
    // once the badge shows it. Otherwise, the checkout would reload without need.
    if (badgeQuantity === checkoutQuantity) this.expectedBadgeQuantity = badgeQuantity;
    return badgeQuantity !== this.expectedBadgeQuantity;
  }

  addresses(includeHoldLocations: boolean): Address[] | undefined {
    const { addresses } = this.checkout ?? {};
    if (!addresses) return undefined;
    return definedItems(addresses).filter(
      (address) => includeHoldLocations || !address.isHoldLocation,
    );
  }

  get messages(): string[] {
    return [...definedItems(this.checkout?.checkoutMessages), ...this.content.topMessages];
  }

  /** The delivery address, or `undefined` if the order goes to a pick-up store. */
  get homeDeliveryAddress(): Address | undefined {
    const address = this.checkout?.selectedShippingAddress;
    const isStore = this.pendingStore ?? this.holdLocation ?? address?.isHoldLocation;
    return isStore ? undefined : address;
  }

  get selectedDeliveryInstruction(): Instruction | undefined {
    const id = this.checkout?.selectedShippingAddress?.deliveryInstructionId;
    return (
      this.instructions?.find((instruction) => instruction.id === id) ?? this.instructions?.[0]
    );
  }

  get selectedShippingAddressSingleLine(): string | undefined {
    return (
      this.pendingStore?.formattedFullAddress ??
      this.checkout?.selectedShippingAddress?.singleLine ??
      this.holdLocation?.formattedFullAddress ??
      this.addresses(true)?.[0]?.singleLine
    );
  }

  /** The carrier that delivers to the chosen pick-up store, or `undefined` for a home delivery. */
  get selectedShippingAddressCarrier(): string | undefined {
    const carrierOf = (address: Address | undefined) =>
      address?.isHoldLocation ? address.holdLocationCarrier : undefined;
    if (this.pendingStore) return this.pendingStore.carrier;
    const selected = this.checkout?.selectedShippingAddress;
    if (selected) return carrierOf(selected);
    return this.holdLocation ? this.holdLocation.carrier : carrierOf(this.addresses(true)?.[0]);
  }

  get selectedPreorderShippingAddress(): Address | undefined {
    return this.addresses(true)?.find(({ id }) => id === this.preorderShippingAddressId);
  }

  get selectedPreorderShippingAddressSingleLine(): string | undefined {
    return (
      this.selectedPreorderShippingAddress?.singleLine ??
      this.preorderHoldLocation?.formattedFullAddress
    );
  }

  getDeliveryRangeOverride({ showNoRegionCopy = true } = {}): string | undefined {
    const region = this.checkout?.selectedShippingAddress?.region;
    if (!region) return showNoRegionCopy ? checkoutTexts.noRegion : undefined;
    const { deliveryRangeOverrides, fallbackShippingExpectation } = this.content;
    return deliveryRangeOverrides.get(region) ?? fallbackShippingExpectation;
  }
}
