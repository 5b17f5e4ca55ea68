import { AppRegion } from '../../app_config';
import { RegionService } from '../../services/region_service';
import { date, flag, int, jsonModel, list, num, record, text } from '../../shared/json_model';
import type { Reader } from '../../shared/json_model';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';
import { fillCount } from '../../shared/fill';
import type { CaseSplitStatus } from './case_split_status';
import { SubscriptionDefinedSplitType } from './subscription_defined_split_type';
import { SubscriptionFrequency } from './subscription_frequency';
import { SubscriptionPricePoint } from './subscription_price_point';
import { SubscriptionProductPricing } from './subscription_product_pricing';
import { SubscriptionQuantity } from './subscription_quantity';
import { SubscriptionSplitType } from './subscription_split_type';
import { SubscriptionUpdateRequest } from './subscription_update_request';

const { wineCellaro, split } = sharedSubscriptionTexts;

/**
 * Creates the class `CustomerSubscription`. Takes the parser for products as an argument, since products contain
 * subscriptions.
 */
export const customerSubscriptionClass = <P extends { readonly familyName: string | undefined }>(
  mobileProduct: Reader<P>,
) =>
  class extends jsonModel({
    billAddressId: int,
    collectionHoldLocationId: int,
    creditCardId: int,
    customerSubscriptionDefinedSplitTypes: list(record(() => SubscriptionSplitType)),
    definedSplitTypes: list(record(() => SubscriptionDefinedSplitType)),
    /** The number of months between two cases, or -99 if the pricing describes the frequency in words. */
    frequency: int,
    id: int,
    mobileProduct,
    skipped: flag,
    freeDelivery: flag,
    tryBeforeYouBuy: flag,
    nextOrderDueDate: date,
    preferredDayOfMonth: int,
    priceRuleId: int,
    productIdentifier: int,
    productIdentifierType: text,
    productIdentifierTypeId: int,
    quantity: int,
    setPrice: num,
    shipAddressId: int,
    signupStartDate: date,
    statusCode: text,
    subscriptionFrequencies: list(record(() => SubscriptionFrequency)),
    /** The id of the offer, which all its subscribers share. `id` identifies the subscription of this customer. */
    subscriptionId: int,
    subscriptionName: text,
    productName: text,
    subscriptionProductPricing: record(() => SubscriptionProductPricing),
    subscriptionNumberOfProducts: list(record(() => SubscriptionQuantity)),
    pricePointId: int,
    pricePoints: list(record(() => SubscriptionPricePoint)),
    updateRequest: record(() => SubscriptionUpdateRequest),
  }) {
    /**
     * True if the subscription is a reservation: the customer gets each new vintage of a wine. The shop calls this
     * Stelvo.
     */
    get isStelvo(): boolean {
      const name = this.subscriptionName?.toLowerCase() ?? '';
      return name === 'reserve' || name.includes('stelvo');
    }

    isVellaraUk(region: AppRegion): boolean {
      const name = this.subscriptionName?.toLowerCase() ?? '';
      return region === AppRegion.uk && name.includes('vellara');
    }

    get isUkVellara(): boolean {
      return this.isVellaraUk(RegionService.instance().region);
    }

    get isWineCellaro(): boolean {
      return this.friendlySubscriptionName?.toLowerCase().includes('wine cellaro') ?? false;
    }

    get isCancelled(): boolean {
      return this.statusCode === 'Cancelled';
    }

    get friendlySubscriptionName(): string | undefined {
      const { productName, subscriptionName } = this;
      const familyName = this.mobileProduct?.familyName;
      if (this.isStelvo) return productName ?? familyName ?? subscriptionName;
      const name = familyName ?? subscriptionName ?? productName;
      return name === 'WineCellaro' ? wineCellaro : name;
    }

    getPricePoint(id: number | undefined): SubscriptionPricePoint | undefined {
      return this.pricePoints?.find((pricePoint) => pricePoint.id === id);
    }

    get selectedPricePoint(): SubscriptionPricePoint | undefined {
      return this.getPricePoint(this.pricePointId);
    }

    quantityForSplitType(splitType: SubscriptionDefinedSplitType): number {
      return this.splitOf(splitType)?.quantity ?? 0;
    }

    setQuantityForSplitType(splitType: SubscriptionDefinedSplitType, quantity: number): void {
      const entry = this.splitOf(splitType);
      if (entry) entry.quantity = quantity;
      else {
        const { id } = splitType;
        const added = new SubscriptionSplitType({ id, quantity, definedSplitType: splitType });
        (this.customerSubscriptionDefinedSplitTypes ??= []).push(added);
      }
    }

    incrementSplitTypeQuantity(splitType: SubscriptionDefinedSplitType): void {
      this.setQuantityForSplitType(splitType, this.quantityForSplitType(splitType) + 1);
    }

    decrementSplitTypeQuantity(splitType: SubscriptionDefinedSplitType): void {
      const quantity = Math.max(this.quantityForSplitType(splitType) - 1, 0);
      this.setQuantityForSplitType(splitType, quantity);
    }

    /**
     * Checks whether the bottles of all types of wine add up to `quantity`. With `allowEmptySplit`, the check also
     * succeeds if the customer has chosen no types.
     */
    getCaseSplitStatus(allowEmptySplit: boolean, quantity = this.quantity ?? 0): CaseSplitStatus {
      const entries = this.customerSubscriptionDefinedSplitTypes ?? [];
      const assigned = entries.reduce((sum, entry) => sum + (entry.quantity ?? 0), 0);
      const message =
        assigned === quantity ? split.complete : assigned < quantity ? split.left : split.tooMany;
      const count = assigned === quantity ? quantity : Math.abs(quantity - assigned);
      return {
        message: fillCount(message, count),
        isComplete: assigned === quantity || (allowEmptySplit && entries.length === 0),
      };
    }

    private splitOf({ id }: SubscriptionDefinedSplitType): SubscriptionSplitType | undefined {
      return this.customerSubscriptionDefinedSplitTypes?.find(
        ({ definedSplitType }) => definedSplitType?.id === id,
      );
    }
  };
