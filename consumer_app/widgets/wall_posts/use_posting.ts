import { useRef, useState } from 'react';
import type {
  WallPostEventEditPost,
  WallPostEventPostToWall,
} from '../../blocs/events/bloc_wall_post_event';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import { useBlocEffect } from '../../shared/bloc_hooks';

type Sent = WallPostEventPostToWall | WallPostEventEditPost;

/**
 * For the composer and the reply bar: sends what the customer has written, and hears what came of that alone.
 * `onDone` runs once it stands on the wall; until then its text must stay where it is.
 */
export function usePosting(bloc: WallPostBloc, onDone: (sent: Sent) => void) {
  const sent = useRef<Sent>(undefined);
  const [isPosting, setIsPosting] = useState(false);
  useBlocEffect(
    bloc,
    (state) => {
      if (!state.event || state.event !== sent.current) return;
      // "Retry" sends the same event again.
      setIsPosting(state.isPosting);
      if (state.postSubmitted || state.replySubmitted || state.postEdited) onDone(sent.current);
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
