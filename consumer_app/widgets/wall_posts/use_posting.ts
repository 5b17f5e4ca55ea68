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
 * Sends a post from the composer or the reply bar, and only reports on that post. `onDone` is called when the post is
 * on the wall. Keep its text until then.
 */
export function usePosting(
  bloc: WallPostBloc,
  {
    place,
    onDone,
  }: {
    /**
     * The wall for new posts. If the customer has left while a post was in flight, and comes back, this reports on that
     * post, too.
     */
    place?: Omit<NewPost, 'comment'> | undefined;
    /**
     * `isEarlier`: it was sent before this page opened, perhaps by another view of the wall. Returns true if it closes
     * the page: the button then stays busy.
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
      // "Retry" resends the same event, so this can change back to true.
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
