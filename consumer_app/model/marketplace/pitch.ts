import { date, flag, int, jsonModel, num, record, text } from '../../shared/json_model';
import { readableText } from '../readable_text';
import { Case } from '../product/case';

/** A group deal: a case at a price that holds once enough customers have bid for it. */
export class Pitch extends jsonModel({
  id: int,
  minimumCases: int,
  maximumCases: int,
  estimatedDeliveryDate: date,
  startDate: date,
  endDate: date,
  /** What the shop's clock said when the deal was read. */
  nowDate: date,
  price: num,
  keySellingPoint1: text,
  keySellingPoint2: text,
  keySellingPoint3: text,
  statusCode: text,
  mobileCaseProduct: record(() => Case),
  onePerCustomer: flag,
}) {
  /** By the device's clock, which can be set back, and by the app's own, which can stand while the phone sleeps. */
  private readonly readAt = { device: Date.now(), app: performance.now() };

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

  /** Those that say something. */
  get sellingPoints(): string[] {
    const { keySellingPoint1, keySellingPoint2, keySellingPoint3 } = this;
    return [keySellingPoint1, keySellingPoint2, keySellingPoint3]
      .map(readableText)
      .filter((point) => point !== '');
  }

  set sellingPoints([keySellingPoint1, keySellingPoint2, keySellingPoint3]: string[]) {
    Object.assign(this, { keySellingPoint1, keySellingPoint2, keySellingPoint3 });
  }

  wasReadBefore(other: Pitch): boolean {
    return this.now < other.now;
  }

  /** In milliseconds, by the shop's clock, and never less than none. */
  timeUntil(moment: Date | undefined): number {
    const { app, device } = this.readAt;
    const passed = Math.max(performance.now() - app, Date.now() - device);
    return Math.max(0, timeOf(moment) - this.now - passed);
  }

  private get isOpen(): boolean {
    return this.statusCode === 'A';
  }

  private get now(): number {
    return timeOf(this.nowDate);
  }
}

/** What is missing lies neither before nor after anything. */
const timeOf = (moment: Date | undefined) => moment?.getTime() ?? NaN;
