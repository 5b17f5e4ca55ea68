import { Cart } from './cart';

/** The priced first case of a sign-up, whose savings count from the list price. */
export class WineCellaroCart extends Cart {
  override get totalBeforeDiscounts(): number {
    return this.totalListPrice ?? 0;
  }

  protected override get memberSaving(): number {
    const price = this.sorvinPrices === false ? this.totalNoneSorvinPrice : this.totalSorvinPrice;
    const { totalListPrice } = this;
    return totalListPrice === undefined || price === undefined ? 0 : totalListPrice - price;
  }
}
