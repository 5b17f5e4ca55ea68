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
 * Sends what the customer has written in the composer or the reply bar. Calls `onDone` after it was published: keep the
 * text until then.
 */
export function usePosting(
  bloc: WallPostBloc,
  {
    place,
    onDone,
  }: {
    /**
     * The wall for a new post, or the thread for a new reply. `onDone` is also called for a post or reply that was
     * already in flight there when the page opened.
     */
    place?: Omit<NewPost, 'comment'> | undefined;
    /**
     * `isEarlier` is true if the post was sent before this page opened. Return true to keep the button's spinner
     * visible while the page closes.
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
      // "Retry" in the error dialog sends the same event again. So `state.isPosting` can become true again after a
      // failure.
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
