import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { int, jsonModel } from '../shared/json_model';
import { AuthService } from './auth_service';
import { readStored } from './read_stored';

/** A bid of which nobody has heard yet. */
export class PendingBid extends jsonModel({
  sentAt: int,
  /** How often the customer had bid on the deal before. */
  formerCount: int,
}) {}

const keyOf = (pitchId: number) => `pendingBid_${AuthService.instance().customer?.id}_${pitchId}`;

/** Remembers bids that are on their way, also when the app is closed meanwhile: each of them is money. */
export const pendingBids = {
  /** Done when a new start of the app would know of it. */
  keep: (pitchId: number, formerCount: number): Promise<void> => {
    const bid = new PendingBid({ formerCount, sentAt: Date.now() });
    return preferences.writeText(keyOf(pitchId), JSON.stringify(bid)).catch(reportError);
  },

  find: (pitchId: number): Promise<PendingBid | undefined> =>
    readStored(keyOf(pitchId), (bid) => PendingBid.fromJson(bid)),

  forget: (pitchId: number): Promise<void> => preferences.delete(keyOf(pitchId)).catch(reportError),
};
