import { Cart } from './cart';
import { unknownAmount } from './money_text';

/**
 * The prices of the first case of a Wine Cellaro subscription. Unlike in other baskets, the discount includes the
 * difference from the list price.
 */
export class WineCellaroCart extends Cart {
  override get totalBeforeDiscounts(): number {
    return this.totalListPrice ?? unknownAmount;
  }

  protected override get memberSaving(): number {
    const price = this.sorvinPrices === false ? this.totalNoneSorvinPrice : this.totalSorvinPrice;
    return this.totalBeforeDiscounts - (price ?? unknownAmount);
  }
}
