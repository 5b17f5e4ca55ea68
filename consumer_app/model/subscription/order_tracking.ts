import { HttpService } from '../../services/http_service';
import { date, flag, int, jsonModel, list, text } from '../../shared/json_model';

/** The tracking pages of a case in transit. */
export class OrderTracking extends jsonModel({
  id: int,
  customerId: int,
  trackingStatus: text,
  /** One URL for each parcel. */
  trackingUrls: list(text),
  hasMultipleConsignments: flag,
  targetDeliveryDate: date,
}) {
  get secureTrackingUrl(): string | undefined {
    const [url] = this.trackingUrls ?? [];
    return url === undefined ? undefined : HttpService.instance().convertToSecureUrl(url);
  }
}
