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

/** What the customer has chosen in this checkout. It holds whatever the back end proposes later. */
export abstract class CheckoutChoices extends BlocEventStateBase<CheckoutEvent, CheckoutState> {
  selectedDeliveryInstructionId: number | undefined;
  deliveryInstructionText: string | undefined;
  selectedCardId: number | undefined;
  selectedShippingAddressId: number | undefined;
  selectedBillingAddressId: number | undefined;
  preorderShippingAddressId: number | undefined;
  /** The store that keeps the order until the customer comes. */
  holdLocation: HoldLocation | undefined;
  preorderHoldLocation: HoldLocation | undefined;
  /** One that was just chosen. It shows at once, though nothing is ordered before the back end has taken it. */
  wantedStore: HoldLocation | undefined;
  signatureRequired = false;
  isGiftOrder = false;
  giftMessage: string | undefined;

  /** Something more is on its way into the basket, so the total on the screen is no longer right. */
  isAddingUpsell = false;
  hasAddedUpsell = false;

  /** Whether something is on its way that changes what would be ordered. */
  get isChanging(): boolean {
    return this.isAddingUpsell || this.wantedStore !== undefined;
  }

  /** The stores near the address that was asked about last. */
  holdLocations = new Loadable<HoldLocation[]>();
  checkout: Checkout | undefined;
  /** How much the basket's badge counted when the checkout was last asked for. It can know less than the checkout. */
  countedBefore: number | undefined;
  /** The safe places: the instructions that ask for no signature. */
  instructions: Instruction[] | undefined;
  content = new CheckoutContent();
  orderPlacedResponse: OrderPlacedResponse | undefined;

  /** Whether the basket's badge tells of something that came or went elsewhere since the checkout was asked for. */
  isOutdatedBy(counted: number | undefined): boolean {
    const shown = this.checkout?.cart?.totalQuantity;
    if (counted === undefined || shown === undefined) return false;
    // What the checkout itself has added comes to the badge later. From then on the former number is news again.
    if (counted === shown) this.countedBefore = counted;
    return counted !== this.countedBefore;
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

  /** Where the driver rings. Nobody does at a store. */
  get doorAddress(): Address | undefined {
    const address = this.checkout?.selectedShippingAddress;
    const isStore = this.wantedStore ?? this.holdLocation ?? address?.isHoldLocation;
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
      this.wantedStore?.formattedFullAddress ??
      this.checkout?.selectedShippingAddress?.singleLine ??
      this.holdLocation?.formattedFullAddress ??
      this.addresses(true)?.[0]?.singleLine
    );
  }

  /** Who brings the order to the store that it goes to, if it goes to one. */
  get selectedShippingAddressCarrier(): string | undefined {
    const carrierOf = (address: Address | undefined) =>
      address?.isHoldLocation ? address.holdLocationCarrier : undefined;
    if (this.wantedStore) return this.wantedStore.carrier;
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
