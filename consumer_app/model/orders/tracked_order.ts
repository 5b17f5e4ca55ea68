import { toSecureUrl } from '../../services/auth/environments';
import { int, jsonModel, list, text } from '../../shared/json_model';

/** An order's status and tracking URLs. */
export class TrackedOrder extends jsonModel({
  id: int,
  status: text,
  trackingUrl: text,
  trackingUrls: list(text),
}) {
  /** The URL of the carrier's tracking page. If the order has several parcels, this is the page about the first one. */
  get secureTrackingUrl(): string | undefined {
    const url = this.trackingUrl || this.trackingUrls?.[0];
    return url && toSecureUrl(url);
  }
}
