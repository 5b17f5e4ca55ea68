import { Cart } from './cart';
import { unknown } from './money_text';

/** The priced first case of a sign-up, whose savings count from the list price. */
export class WineCellaroCart extends Cart {
  override get totalBeforeDiscounts(): number {
    return this.totalListPrice ?? unknown;
  }

  protected override get memberSaving(): number {
    const price = this.sorvinPrices === false ? this.totalNoneSorvinPrice : this.totalSorvinPrice;
    return this.totalBeforeDiscounts - (price ?? unknown);
  }
}
