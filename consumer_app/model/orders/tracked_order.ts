import { secureAddress } from '../../services/auth/environments';
import { int, jsonModel, list, text } from '../../shared/json_model';

/** Where an order is. */
export class TrackedOrder extends jsonModel({
  id: int,
  status: text,
  trackingUrl: text,
  trackingUrls: list(text),
}) {
  /** Where the carrier tells of the parcel, or of the first one of several. */
  get secureTrackingUrl(): string | undefined {
    const address = this.trackingUrl || this.trackingUrls?.[0];
    return address && secureAddress(address);
  }
}
