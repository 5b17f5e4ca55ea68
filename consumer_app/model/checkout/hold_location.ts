import { operatingSystem } from '../../platform/operating_system';
import { FormatService } from '../../services/format_service';
import { date, int, jsonModel, num, text } from '../../shared/json_model';

/** A pick-up store, where customers collect their orders. */
export class HoldLocation extends jsonModel({
  id: int,
  companyName: text,
  line1: text,
  line2: text,
  city: text,
  region: text,
  country: text,
  postcode: text,
  phoneNumber: text,
  email: text,
  carrier: text,
  hoursOfOperation: text,
  longitude: num,
  latitude: num,
  remoteId: text,
  description: text,
  statusCode: text,
  distanceMiles: int,
  mondayOpen: date,
  mondayClose: date,
  tuesdayOpen: date,
  tuesdayClose: date,
  wednesdayOpen: date,
  wednesdayClose: date,
  thursdayOpen: date,
  thursdayClose: date,
  fridayOpen: date,
  fridayClose: date,
  saturdayOpen: date,
  saturdayClose: date,
  sundayOpen: date,
  sundayClose: date,
}) {
  get formattedLine1(): string {
    return FormatService.instance().formatHtml(this.line1);
  }

  get formattedLine2(): string {
    return FormatService.instance().formatHtml(this.line2);
  }

  get formattedHoursOfOperation(): string {
    return FormatService.instance().formatHtml(this.hoursOfOperation);
  }

  get formattedAddress(): string {
    const { city, region, postcode, country, formattedLine1, formattedLine2 } = this;
    const lastLine = [city, region, postcode, country].map((part) => part ?? '').join(', ');
    const lines = [formattedLine1, ...(this.line2 ? [formattedLine2] : []), lastLine].join('\n');
    return operatingSystem.name === 'android' ? lines.replaceAll('\n', ', ') : lines;
  }

  get formattedFullAddress(): string {
    return `${this.companyName ?? ''}\n${this.formattedAddress}`;
  }

  get cityAndRegion(): string {
    return `${this.city ?? ''}, ${this.region ?? ''}`;
  }
}
