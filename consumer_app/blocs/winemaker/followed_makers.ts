import { Maker } from '../../model/product/maker';
import { follow, unfollow } from '../../services/follow_requests';
import { quietly } from '../../services/http/back_end_call';
import { MakerService } from '../../services/maker_service';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import { StateStream } from '../../shared/state_stream';
import type { Caller } from '../bloc_event_state_base';
import { SavedChoice } from '../pieces/saved_choice';

/**
 * Which winemakers the customer follows. A wine's page and the page of its maker above it show the same, so it
 * belongs to neither.
 */
export class FollowedMakers {
  static readonly instance = singleton('customer', () => new FollowedMakers());

  /** Tells of every change, whichever page made it. */
  readonly state = new StateStream<Maker>();
  private readonly choices = new Map<string, SavedChoice>();
  /** When the customer last had a say about each maker. */
  private readonly changes = new Map<string, number>();
  private changesMade = 0;

  choiceFor({ iFollowThisMaker = false, urlString = '' }: Maker): SavedChoice {
    const choice =
      this.choices.get(urlString) ??
      new SavedChoice(iFollowThisMaker, {
        save: (isFollowed, caller, check) =>
          (isFollowed ? follow : unfollow)('winemaker', urlString, caller, check),
        read: async (caller) =>
          (await MakerService.instance().fetchMaker(urlString, false, caller, quietly))
            ?.iFollowThisMaker,
      });
    this.choices.set(urlString, choice);
    return choice;
  }

  async *choose<S>(
    maker: Maker,
    isFollowed: boolean,
    caller: Caller,
    state: () => S,
  ): AsyncGenerator<S> {
    yield* this.choiceFor(maker).choose(isFollowed, caller, () => {
      this.changes.set(maker.urlString ?? '', ++this.changesMade);
      this.state.publish(maker);
      return state();
    });
  }

  /** The customer has followed this maker elsewhere, as after a rating. */
  noteFollowed(urlString: string): void {
    const maker = new Maker({ urlString, iFollowThisMaker: true });
    this.hold(maker, this.changesMade);
    this.changes.set(urlString, ++this.changesMade);
  }

  /** To be called before a maker is asked for. */
  begin(): number {
    return this.changesMade;
  }

  /** What was on its way while the customer changed it does not undo the change. */
  hold(loaded: Maker, begun: number): void {
    const { iFollowThisMaker = false, urlString = '' } = loaded;
    if ((this.changes.get(urlString) ?? 0) > begun) return;
    this.choiceFor(loaded).hold(iFollowThisMaker);
    this.state.publish(loaded);
  }
}

export const followedMakersProvider = singletonProvider(FollowedMakers.instance);
