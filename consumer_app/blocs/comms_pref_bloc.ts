import type { CommunicationPreference } from '../model/communication_preferences/communication_preference';
import { CommsPrefService } from '../services/comms_pref_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import { WantedMessages, keyOf, preferencesOf } from './comms_pref/wanted_messages';
import {
  CommsPrefEventFetch,
  CommsPrefEventToggle,
  CommsPrefEventToggleAll,
} from './events/bloc_comms_pref_event';
import type { CommsPrefEvent } from './events/bloc_comms_pref_event';
import { Loadable } from './pieces/loadable';

/** Loads the types of messages that the shop sends, and turns them on or off with `WantedMessages`. */
export class CommsPrefBloc extends BlocEventStateBase<CommsPrefEvent, FieldsChanged> {
  protected override readonly outlivesPage = (event: CommsPrefEvent) =>
    !(event instanceof CommsPrefEventFetch);
  /** One row for each type of message, with an entry for each channel. */
  readonly preferences = new Loadable<readonly CommunicationPreference[][]>();
  private toggleAllInFlight: CommsPrefEventToggleAll | undefined;

  /** True while all messages are being turned on (`active`) or off. */
  isChoosingAll(active: boolean): boolean {
    return this.toggleAllInFlight?.active === active;
  }

  protected async *eventHandler(event: CommsPrefEvent): AsyncGenerator<FieldsChanged> {
    if (event instanceof CommsPrefEventFetch) yield* this.fetch(event);
    else if (event instanceof CommsPrefEventToggle) {
      const { active, preference } = event;
      const caller = { event, bloc: this };
      const toggles = WantedMessages.instance();
      yield* toggles.change(keyOf(preference), active, caller, () => new FieldsChanged());
    } else if (event instanceof CommsPrefEventToggleAll) yield* this.toggleAll(event);
    else event satisfies never;
  }

  protected override failureState(): FieldsChanged {
    return new FieldsChanged();
  }

  private fetch(event: CommsPrefEventFetch): AsyncGenerator<FieldsChanged> {
    return this.preferences.load(
      () =>
        WantedMessages.instance().read(
          async () => {
            const service = CommsPrefService.instance();
            const response = await service.fetchCommunicationPreferences({ event, bloc: this });
            return response && preferencesOf(response);
          },
          (preferences) => preferences.flat(),
        ),
      () => new FieldsChanged(),
    );
  }

  private async *toggleAll(event: CommsPrefEventToggleAll): AsyncGenerator<FieldsChanged> {
    const { active } = event;
    if (this.isChoosingAll(active)) return;
    this.toggleAllInFlight = event;
    try {
      const shown = this.preferences.value?.flat() ?? [];
      const saving = WantedMessages.instance().chooseAll(active, shown, { event, bloc: this });
      yield new FieldsChanged();
      await saving;
    } finally {
      if (this.toggleAllInFlight === event) this.toggleAllInFlight = undefined;
    }
    yield new FieldsChanged();
  }
}
