import { LiveChatService } from '../services/live_chat_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { LivePersonEventFetch } from './events/bloc_liveperson_event';
import { NetworkState } from './states/network_state';

/** Checks whether the live chat is available. If so, `isLoaded` is true. */
export class LivePersonBloc extends BlocEventStateBase<LivePersonEventFetch, NetworkState> {
  protected async *eventHandler(event: LivePersonEventFetch): AsyncGenerator<NetworkState> {
    const isLoaded = await LiveChatService.instance().isEnabled({ event, bloc: this });
    yield new NetworkState({ isLoaded });
  }

  protected override failureState(): NetworkState {
    return new NetworkState();
  }
}
