import { useEffect, useRef, useState } from 'react';
import {
  WallPostEventEditPost,
  WallPostEventPostToWall,
} from '../../blocs/events/bloc_wall_post_event';
import type { NewPost } from '../../blocs/events/bloc_wall_post_event';
import { NewPosts } from '../../blocs/wall/new_posts';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import { reportError } from '../../shared/error_reporter';
import { useBlocEffect } from '../../shared/bloc_hooks';

type Sent = WallPostEventPostToWall | WallPostEventEditPost;

/**
 * Sends a post from the composer or the reply bar, and ignores the outcome of other posts. Calls `onDone` once the post
 * is published: keep its text until then.
 */
export function usePosting(
  bloc: WallPostBloc,
  {
    place,
    onDone,
  }: {
    /**
     * The wall for new posts. If a post for this wall is still in flight when the page opens, `onDone` is called for
     * that post, too.
     */
    place?: Omit<NewPost, 'comment'> | undefined;
    /**
     * `isEarlier` is true for a post that was sent before this page opened, perhaps by another view of the wall. Return
     * true if `onDone` closes the page: the button then stays busy.
     */
    onDone: (isEarlier: boolean) => boolean;
  },
) {
  const sent = useRef<Sent>(undefined);
  const [earlier] = useState(() => place && NewPosts.instance().findInFlight(place));
  const [isPosting, setIsPosting] = useState(earlier !== undefined);
  const latestOnDone = useRef(onDone);
  useEffect(() => {
    latestOnDone.current = onDone;
  });
  useEffect(() => {
    let isShown = true;
    const end = (isMade: boolean) => {
      if (!isShown || sent.current) return;
      setIsPosting(isMade && latestOnDone.current(true));
    };
    earlier?.then(end, () => end(false)).catch(reportError);
    return () => {
      isShown = false;
    };
  }, [earlier]);
  useBlocEffect(
    bloc,
    (state) => {
      if (!state.event || state.event !== sent.current) return;
      // `isPosting` can become true again after a failure, because "Retry" resends the same event.
      const isDone = state.postSubmitted || state.replySubmitted || state.postEdited;
      setIsPosting(isDone ? onDone(false) : state.isPosting);
    },
    { replay: false },
  );
  return {
    isPosting,
    post: (event: Sent) => {
      sent.current = event;
      setIsPosting(true);
      bloc.emitEvent(event);
    },
  };
}
