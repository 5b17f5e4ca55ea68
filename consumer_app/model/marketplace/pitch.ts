import { date, flag, int, jsonModel, num, record, text } from '../../shared/json_model';
import { shopHtmlToText } from '../html_text';
import { Case } from '../product/case';

/** A group deal: a cheap case that is only sold if it gets enough bids. */
export class Pitch extends jsonModel({
  id: int,
  minimumCases: int,
  maximumCases: int,
  estimatedDeliveryDate: date,
  startDate: date,
  endDate: date,
  /** The time on the server when it sent the deal. */
  nowDate: date,
  price: num,
  keySellingPoint1: text,
  keySellingPoint2: text,
  keySellingPoint3: text,
  statusCode: text,
  mobileCaseProduct: record(() => Case),
  onePerCustomer: flag,
}) {
  /**
   * When the deal was parsed, by two clocks. `Date.now()` goes wrong if the customer sets the clock back, and
   * `performance.now()` can stop while the phone sleeps. So `timeUntil` uses the clock that has advanced further.
   */
  private readonly parsedAt = { device: Date.now(), app: performance.now() };

  get yetToStart(): boolean {
    return this.isOpen && this.now < timeOf(this.startDate);
  }

  get isActive(): boolean {
    return this.isOpen && this.now >= timeOf(this.startDate) && this.now < timeOf(this.endDate);
  }

  get hasEnded(): boolean {
    const isClosed = this.isOpen || (this.statusCode?.includes('C') ?? false);
    return isClosed && this.now >= timeOf(this.endDate);
  }

  get wasSuccessful(): boolean {
    return this.statusCode?.includes('S') ?? false;
  }

  /** The reasons to buy the case. Omits those without a text. */
  get sellingPoints(): string[] {
    const { keySellingPoint1, keySellingPoint2, keySellingPoint3 } = this;
    return [keySellingPoint1, keySellingPoint2, keySellingPoint3]
      .map(shopHtmlToText)
      .filter((point) => point !== '');
  }

  set sellingPoints([keySellingPoint1, keySellingPoint2, keySellingPoint3]: string[]) {
    Object.assign(this, { keySellingPoint1, keySellingPoint2, keySellingPoint3 });
  }

  isOlderThan(other: Pitch): boolean {
    return this.now < other.now;
  }

  /** Returns the remaining milliseconds by the server's clock, or 0 if the moment has passed. */
  timeUntil(moment: Date | undefined): number {
    const { app, device } = this.parsedAt;
    const elapsed = Math.max(performance.now() - app, Date.now() - device);
    return Math.max(0, timeOf(moment) - this.now - elapsed);
  }

  private get isOpen(): boolean {
    return this.statusCode === 'A';
  }

  private get now(): number {
    return timeOf(this.nowDate);
  }
}

/** Returns `NaN` for a missing date, so that every comparison with that date is false. */
const timeOf = (moment: Date | undefined) => moment?.getTime() ?? NaN;
