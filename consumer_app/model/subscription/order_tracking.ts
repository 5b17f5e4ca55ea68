import { HttpService } from '../../services/http_service';
import { date, flag, int, jsonModel, list, text } from '../../shared/json_model';

/** Where to follow a case that is on its way. */
export class OrderTracking extends jsonModel({
  id: int,
  customerId: int,
  trackingStatus: text,
  /** One for each parcel. */
  trackingUrls: list(text),
  hasMultipleConsignments: flag,
  targetDeliveryDate: date,
}) {
  get secureTrackingUrl(): string | undefined {
    const [address] = this.trackingUrls ?? [];
    return address === undefined ? undefined : HttpService.instance().convertToSecureUrl(address);
  }
}
