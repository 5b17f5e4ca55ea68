import type { CommunicationPreference } from '../model/communication_preferences/communication_preference';
import { CommsPrefService } from '../services/comms_pref_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { WantedMessages, keyOf, preferencesOf } from './comms_pref/wanted_messages';
import {
  CommsPrefEventFetch,
  CommsPrefEventToggle,
  CommsPrefEventToggleAll,
} from './events/bloc_comms_pref_event';
import type { CommsPrefEvent } from './events/bloc_comms_pref_event';
import { CommsPrefState } from './states/bloc_comms_pref_state';

/** Which messages the retailer may send to the customer. What they have chosen stands in `WantedMessages`. */
export class CommsPrefBloc extends BlocEventStateBase<CommsPrefEvent, CommsPrefState> {
  protected override readonly outlivesPage = (event: CommsPrefEvent) =>
    !(event instanceof CommsPrefEventFetch);
  /** A row for each kind of message, with an entry for each way to send it. */
  preferences: CommunicationPreference[][] | undefined;
  private changeOfAll: CommsPrefEventToggleAll | undefined;

  /** Whether all are on their way to this. */
  isChoosingAll(active: boolean): boolean {
    return this.changeOfAll?.active === active;
  }

  isWanted(preference: CommunicationPreference): boolean {
    return WantedMessages.instance().choiceFor(keyOf(preference), preference.active).shown;
  }

  protected async *eventHandler(event: CommsPrefEvent): AsyncGenerator<CommsPrefState> {
    if (event instanceof CommsPrefEventFetch) yield* this.fetch(event);
    else if (event instanceof CommsPrefEventToggle) {
      const { active, preference } = event;
      const caller = { event, bloc: this };
      const wanted = WantedMessages.instance();
      yield* wanted.choose(keyOf(preference), active, caller, () => new CommsPrefState());
    } else if (event instanceof CommsPrefEventToggleAll) yield* this.toggleAll(event);
    else event satisfies never;
  }

  protected override failureState(): CommsPrefState {
    return new CommsPrefState({ hasNetworkFailure: true });
  }

  private async *fetch(event: CommsPrefEventFetch): AsyncGenerator<CommsPrefState> {
    const wanted = WantedMessages.instance();
    const begun = wanted.begin();
    const service = CommsPrefService.instance();
    const loading = service.fetchCommunicationPreferences({ event, bloc: this });
    yield new CommsPrefState({ isFetching: true });
    const response = await loading;
    if (response) {
      this.preferences = preferencesOf(response);
      wanted.keep(this.preferences.flat(), begun);
    }
    yield new CommsPrefState({ hasNetworkFailure: !response });
  }

  private async *toggleAll(event: CommsPrefEventToggleAll): AsyncGenerator<CommsPrefState> {
    const { active } = event;
    if (this.isChoosingAll(active)) return;
    this.changeOfAll = event;
    try {
      const shown = this.preferences?.flat() ?? [];
      const saving = WantedMessages.instance().chooseAll(active, shown, { event, bloc: this });
      yield new CommsPrefState();
      await saving;
    } finally {
      if (this.changeOfAll === event) this.changeOfAll = undefined;
    }
    yield new CommsPrefState();
  }
}
