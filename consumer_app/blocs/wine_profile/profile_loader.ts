import { WineProfileService } from '../../services/wine_profile_service';
import type { EventReceiver } from '../bloc_event_state_base';
import { RequestSequence } from '../pieces/request_sequence';
import { EventState } from '../event_state';
import type {
  WineProfileEventFetchCustomer,
  WineProfileEventFetchExamples,
  WineProfileEventFetchProfile,
} from '../events/bloc_wine_profile_event';
import type { WineProfileChanges } from '../states/bloc_wine_profile_state';

const { active, failure, success } = EventState;

/** Loads wine profiles, and example wines of a style. */
export class ProfileLoader {
  private readonly profileRequests = new RequestSequence();

  constructor(private readonly bloc: EventReceiver) {}

  async *fetch(event: WineProfileEventFetchProfile): AsyncGenerator<WineProfileChanges> {
    const { isLatest } = this.profileRequests.begin();
    const service = WineProfileService.instance();
    if (event.refresh) yield { fetchProfile: active };
    const response = await service.fetchWineProfile({ event, bloc: this.bloc });
    // Ignore a stale response: it can have the profile from before a quiz.
    if (!isLatest()) return;
    if (!response) {
      yield { fetchProfile: failure };
      return;
    }
    const { profile } = response;
    const flatProfile = service.flattenProfile(profile);
    yield { profile, flatProfile, fetchProfile: success };
  }

  async *fetchCustomer(event: WineProfileEventFetchCustomer): AsyncGenerator<WineProfileChanges> {
    const caller = { event, bloc: this.bloc };
    const loading = WineProfileService.instance().fetchProfileOf(event.urlString, caller);
    yield { fetchCustomer: active };
    const response = await loading;
    yield response
      ? { profile: response.profile, fetchCustomer: success }
      : { fetchCustomer: failure };
  }

  async *fetchExamples(event: WineProfileEventFetchExamples): AsyncGenerator<WineProfileChanges> {
    const caller = { event, bloc: this.bloc };
    const examples = await WineProfileService.instance().fetchExamples(event.wineStyle, caller);
    if (examples) yield { examples };
  }
}
