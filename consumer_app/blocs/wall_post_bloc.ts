import { WallService } from '../services/wall_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  WallPostEventFetch,
  WallPostEventFetchReplies,
  WallPostEventGetLikes,
} from './events/bloc_wall_post_event';
import type { WallPostEvent } from './events/bloc_wall_post_event';
import { WallPostState } from './states/bloc_wall_post_state';
import { KnownPosts } from './wall/known_posts';
import { ThreadLoader } from './wall/thread_loader';
import { WallLoader } from './wall/wall_loader';

/**
 * One wall, with the thread that is open above it. Whoever shows a wall makes one, and hands it to the cards, the
 * composer and the thread. Views read what is there from `wall` and `thread`, also while other things go on; the
 * states only tell what came of an event.
 */
export class WallPostBloc extends BlocEventStateBase<WallPostEvent, WallPostState> {
  private readonly known = new KnownPosts();
  readonly wall = new WallLoader(this.known);
  readonly thread = new ThreadLoader(this.known);

  protected async *eventHandler(event: WallPostEvent): AsyncGenerator<WallPostState> {
    const caller = { event, bloc: this };
    const state = () => new WallPostState({ event });
    if (event instanceof WallPostEventFetch) yield* this.wall.fetch(event, caller, state);
    else if (event instanceof WallPostEventFetchReplies) {
      yield* this.thread.fetch(event.postId, caller, state);
    } else if (event instanceof WallPostEventGetLikes) yield* this.getLikes(event);
  }

  protected override failureState(event: WallPostEvent): WallPostState {
    return new WallPostState({ event, hasNetworkFailure: true });
  }

  private async *getLikes(event: WallPostEventGetLikes) {
    const { id } = event.post;
    const likers =
      id === undefined
        ? undefined
        : await WallService.instance().fetchLikers(id, { event, bloc: this });
    yield new WallPostState({ event, likers, hasNetworkFailure: !likers });
  }
}
