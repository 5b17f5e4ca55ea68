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

/** Returns the key of a preference. A preference is for a type of message and a channel, such as offers by e-mail. */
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
 * The toggles for the types of messages that the customer can receive. If the page is reopened while a toggle is being
 * saved, it still shows the change. Changes are sent one at a time, because "all on" and "all off" affect every toggle.
 */
export class WantedMessages extends SharedToggles<CommunicationPreference> {
  static readonly instance = singleton('customer', () => new WantedMessages());

  constructor(private readonly queue = new SerialQueue()) {
    super({
      save(key, active, caller, changeOptions) {
        const [cpTypeName, cpMethod] = JSON.parse(key);
        const change = { cpTypeName, cpMethod, active };
        return queue.run(() => CommsPrefService.instance().toggle(change, caller, changeOptions));
      },
      togglesIn: (preference) => [[keyOf(preference), preference.active ?? false]],
      lookUp: async (key, caller) =>
        (await readAll(caller))?.find((preference) => keyOf(preference) === key)?.active,
    });
  }

  /**
   * Turns all messages on or off, for every channel. The back end may leave some types unchanged. Later changes wait
   * until this one has ended.
   */
  chooseAll(
    active: boolean,
    shown: readonly CommunicationPreference[],
    caller: Caller,
  ): Promise<ChangeOutcome> {
    // If the customer has tapped a toggle again while it was being saved, its latest value is sent afterwards. Set this
    // value, too, so that it doesn't undo "all on" or "all off".
    for (const toggle of shown.map((each) => this.toggleFor(keyOf(each)))) {
      if (toggle.isSaving) toggle.shown = active;
    }
    return this.queue.run(async () => {
      const outcome = await CommsPrefService.instance().toggleAll(active, caller, {
        isApplied: async () => (await readAll(caller))?.every((each) => each.active === active),
      });
      if (outcome === 'refused' || outcome === 'givenUp') return outcome;
      // Reload the preferences. The back end may have changed only some of them, such as those for marketing messages.
      const reloaded = await this.read(
        () => readAll(caller),
        (preferences) => preferences,
      );
      if (!reloaded && outcome === 'done')
        for (const each of shown) this.setSaved(keyOf(each), active);
      return outcome;
    });
  }
}

export const wantedMessagesProvider = singletonProvider(WantedMessages.instance);
