import { toSecureUrl } from '../../services/auth/environments';
import { int, jsonModel, list, text } from '../../shared/json_model';

/** An order's status and tracking URLs. */
export class TrackedOrder extends jsonModel({
  id: int,
  status: text,
  trackingUrl: text,
  trackingUrls: list(text),
}) {
  /** The carrier's page about the parcel, or about the first of several parcels. */
  get secureTrackingUrl(): string | undefined {
    const address = this.trackingUrl || this.trackingUrls?.[0];
    return address && toSecureUrl(address);
  }
}
