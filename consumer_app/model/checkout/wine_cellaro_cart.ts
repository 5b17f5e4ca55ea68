import { Cart } from './cart';
import { unknownAmount } from './money_text';

/**
 * The prices of the first case of a Wine Cellaro subscription. The discount is computed from the list price, and in
 * other baskets from the price for customers who are not members.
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
