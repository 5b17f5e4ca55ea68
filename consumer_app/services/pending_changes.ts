import type { Caller } from '../blocs/bloc_event_state_base';
import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { isFromPreviousCustomer } from '../shared/customer_guard';
import { int, jsonModel } from '../shared/json_model';
import { AuthService } from './auth_service';
import { readStoredJson } from './read_stored_json';

/** A change of which nobody has heard yet. */
export class PendingChange extends jsonModel({
  sentAt: int,
  /** What is another number once it was made: how often the customer has bid, or which case comes next. */
  before: int,
}) {}

const keyOf = (name: string) => `pendingChange_${AuthService.instance().customer?.id}_${name}`;

/** Remembers what must not be done twice while it is on its way, also when the app is closed meanwhile. */
export const pendingChanges = {
  /** Done when a new start of the app would know of it. */
  keep: (name: string, before: number | undefined): Promise<void> => {
    const change = new PendingChange({ before, sentAt: Date.now() });
    return preferences.writeText(keyOf(name), JSON.stringify(change)).catch(reportError);
  },

  find: (name: string): Promise<PendingChange | undefined> =>
    readStoredJson(keyOf(name), (change) => PendingChange.fromJson(change)),

  /** Whoever has signed out since has not heard of it, and the next customer's own may have the same name. */
  async forget(name: string, { event }: Caller): Promise<void> {
    if (!isFromPreviousCustomer(event)) await preferences.delete(keyOf(name)).catch(reportError);
  },
};
