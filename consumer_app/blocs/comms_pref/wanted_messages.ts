import type { CommunicationPreference } from '../../model/communication_preferences/communication_preference';
import type { CommunicationPreferencesResponse } from '../../model/communication_preferences/communication_preferences_response';
import { CommsPrefService } from '../../services/comms_pref_service';
import { silent } from '../../services/http/back_end_call';
import type { ChangeOutcome } from '../../services/http/changes';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import type { Caller } from '../bloc_event_state_base';
import { SharedToggles } from '../pieces/shared_toggles';
import { SerialQueue } from '../../shared/serial_queue';
import { definedItems } from '../../shared/defined_items';

/** A kind of message and a way to send it, such as offers by e-mail. */
export const keyOf = ({
  communicationMethod,
  communicationPreferenceType,
}: CommunicationPreference): string =>
  JSON.stringify([communicationPreferenceType?.name, communicationMethod?.name]);

export const preferencesOf = (
  response: CommunicationPreferencesResponse,
): CommunicationPreference[][] =>
  (response.communicationPreferences ?? [])
    .map((row) => definedItems(row))
    .filter((row) => row.length > 0);

async function readAll(caller: Caller): Promise<CommunicationPreference[] | undefined> {
  const service = CommsPrefService.instance();
  const response = await service.fetchCommunicationPreferences(caller, silent);
  return response && preferencesOf(response).flat();
}

/**
 * Which messages the customer wants. Whoever leaves the page with a change on its way finds it there when they
 * return. All changes go out one after another, since the one of all messages concerns each of them.
 */
export class WantedMessages extends SharedToggles<CommunicationPreference> {
  static readonly instance = singleton('customer', () => new WantedMessages());

  constructor(private readonly queue = new SerialQueue()) {
    super({
      save(key, active, caller, check) {
        const [cpTypeName, cpMethod] = JSON.parse(key);
        const change = { cpTypeName, cpMethod, active };
        return queue.run(() => CommsPrefService.instance().toggle(change, caller, check));
      },
      tell: (preference) => [[keyOf(preference), preference.active ?? false]],
      lookUp: async (key, caller) =>
        (await readAll(caller))?.find((preference) => keyOf(preference) === key)?.active,
    });
  }

  /** All messages in every way. What the customer chooses meanwhile comes after it. */
  chooseAll(
    active: boolean,
    shown: readonly CommunicationPreference[],
    caller: Caller,
  ): Promise<ChangeOutcome> {
    // What is still to be sent of a switch comes after this, and says the same.
    for (const choice of shown.map((each) => this.toggleFor(keyOf(each)))) {
      if (choice.isSaving) choice.shown = active;
    }
    return this.queue.run(async () => {
      const outcome = await CommsPrefService.instance().toggleAll(active, caller, {
        isApplied: async () => (await readAll(caller))?.every((each) => each.active === active),
      });
      if (outcome === 'refused' || outcome === 'givenUp') return outcome;
      // The retailer need not count all of them as marketing.
      const found = await this.read(
        () => readAll(caller),
        (preferences) => preferences,
      );
      if (!found && outcome === 'done') for (const each of shown) this.note(keyOf(each), active);
      return outcome;
    });
  }
}

export const wantedMessagesProvider = singletonProvider(WantedMessages.instance);
