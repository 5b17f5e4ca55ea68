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
 * For the composer and the reply bar: sends what the customer has written, and hears what came of that alone.
 * `onDone` runs once it stands on the wall; until then its text must stay where it is.
 */
export function usePosting(
  bloc: WallPostBloc,
  {
    place,
    onDone,
  }: {
    /** Where new posts go. Whoever left in the middle and comes back hears of that one, too. */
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
      // "Retry" sends the same event again.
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
