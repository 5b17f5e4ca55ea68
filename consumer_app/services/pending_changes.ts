import type { Caller } from '../blocs/bloc_event_state_base';
import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { isFromPreviousCustomer } from '../shared/event_origin';
import { int, jsonModel } from '../shared/json_model';
import { AuthService } from './auth_service';
import { readStoredJson } from './read_stored_json';

/** A change whose result isn't known yet. */
export class PendingChange extends jsonModel({
  sentAt: int,
  /**
   * The state before the change, to find out later whether the change was applied. For a bid, this is the number of the
   * customer's earlier bids; for a skipped case, the id of that case.
   */
  before: int,
}) {}

const keyOf = (name: string) => `pendingChange_${AuthService.instance().customer?.id}_${name}`;

/**
 * Stores changes that are not idempotent, until their results are known. After a relaunch, the app can then check such
 * a change instead of repeating it.
 */
export const pendingChanges = {
  /** Resolves once the change is stored on the device. */
  store: (name: string, before: number | undefined): Promise<void> => {
    const change = new PendingChange({ before, sentAt: Date.now() });
    return preferences.writeText(keyOf(name), JSON.stringify(change)).catch(reportError);
  },

  find: (name: string): Promise<PendingChange | undefined> =>
    readStoredJson(keyOf(name), (change) => PendingChange.fromJson(change)),

  /**
   * Deletes the stored change. Call this once the result is known. Does nothing after a sign-out, since the next
   * customer's change can have the same name.
   */
  async forget(name: string, { event }: Caller): Promise<void> {
    if (!isFromPreviousCustomer(event)) await preferences.delete(keyOf(name)).catch(reportError);
  },
};
