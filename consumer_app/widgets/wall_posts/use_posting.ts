import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  WallPostEventEditPost,
  WallPostEventPostToWall,
} from '../../blocs/events/bloc_wall_post_event';
import type { NewPost } from '../../blocs/events/bloc_wall_post_event';
import { NewPosts } from '../../blocs/wall/new_posts';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { ChangeOutcome } from '../../services/http/changes';
import { HttpService } from '../../services/http_service';
import { reportError } from '../../shared/error_reporter';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { composerTexts } from '../../strings/uk/wall_post_texts';

type PostingEvent = WallPostEventPostToWall | WallPostEventEditPost;

/**
 * Sends what the customer has written in the composer or the reply bar. Calls `onDone` after it was published: keep the
 * text until then.
 */
export function usePosting(
  bloc: WallPostBloc,
  {
    destination,
    onDone,
  }: {
    /**
     * The wall for a new post, or the thread for a new reply. If the customer closed this page while posting and
     * reopens it, `onDone` is also called for the text in flight.
     */
    destination?: Omit<NewPost, 'comment'> | undefined;
    /**
     * `wasSentEarlier` is true for a post or reply that was already in flight when the page opened. Return true to keep
     * the button's spinner visible while the page closes.
     */
    onDone: (wasSentEarlier: boolean) => boolean;
  },
) {
  const sentEvent = useRef<PostingEvent>(undefined);
  const [postInFlight] = useState(
    () => destination && NewPosts.instance().findInFlight(destination),
  );
  const [isPosting, setIsPosting] = useState(postInFlight !== undefined);
  const latestOnDone = useRef(onDone);
  useEffect(() => {
    latestOnDone.current = onDone;
  });
  useEffect(() => {
    let isMounted = true;
    const end = (outcome?: ChangeOutcome) => {
      if (!isMounted || sentEvent.current) return;
      setIsPosting(outcome === 'done' && latestOnDone.current(true));
    };
    postInFlight?.then(end, () => end()).catch(reportError);
    return () => {
      isMounted = false;
    };
  }, [postInFlight]);
  const reportLaterCancel = useEffectEvent(() => {
    const event = sentEvent.current;
    if (!(event instanceof WallPostEventPostToWall)) return;
    const { newPost } = event;
    const report = (outcome: ChangeOutcome) => {
      if (outcome !== 'givenUp') return;
      const caller = { event, bloc };
      const { notPublished } = composerTexts;
      HttpService.instance().handleNetworkError(notPublished, undefined, caller, {
        serverMessage: true,
      });
    };
    NewPosts.instance().findInFlight(newPost)?.then(report).catch(reportError);
  });
  // If the customer closes this page while posting, and then cancels a password prompt, no page shows that the text was
  // not published. So show an error then.
  useEffect(() => () => reportLaterCancel(), []);
  useBlocEffect(
    bloc,
    (state) => {
      if (!state.event || state.event !== sentEvent.current) return;
      const isDone = state.postSubmitted || state.replySubmitted || state.postEdited;
      // If the customer taps "Retry" in the error dialog, `state.isPosting` shows the button's spinner again.
      setIsPosting(isDone ? onDone(false) : state.isPosting);
    },
    { replay: false },
  );
  return {
    isPosting,
    post: (event: PostingEvent) => {
      sentEvent.current = event;
      setIsPosting(true);
      bloc.emitEvent(event);
    },
  };
}
