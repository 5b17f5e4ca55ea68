import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import type { WallPostState } from '../../blocs/states/bloc_wall_post_state';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import { HttpService } from '../../services/http_service';
import { isCancelled } from '../../shared/event_origin';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { wallOutcomeTexts as texts } from '../../strings/uk/wall_texts';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';

/**
 * The mounted listeners of each wall's bloc, oldest first. A wall and a thread that was opened from it share one bloc.
 * Only the last listener shows messages, so that each message appears once.
 */
const listeners = new WeakMap<WallPostBloc, object[]>();

/**
 * Shows a message such as "Post pinned" after each successful action on a post, except after a like. Calls `onReload`
 * to reload the list: on a wall after a new post, in a thread after a new reply.
 */
export function WallPostEventListener({
  bloc,
  onReload,
  isThread = false,
  children,
}: {
  bloc: WallPostBloc;
  onReload: () => void;
  /** Set for a thread, to reload it after new replies instead of new posts. */
  isThread?: boolean;
  children: ReactNode;
}) {
  const isLast = useIsLastListener(bloc);
  useBlocEffect(
    bloc,
    (state) => {
      if (isLast()) for (const text of messagesFor(state)) showSnackBar(text);
      // If the session has expired and the customer has cancelled the password prompt, a reload would open another one.
      const { event } = state;
      if (event && isCancelled(event) && HttpService.instance().hasSessionExpired) return;
      // Reload a wall even while a thread is open on top of it. The customer may have opened the thread while a new
      // post was in flight.
      if (isThread ? state.replySubmitted : state.postSubmitted) onReload();
    },
    { replay: false },
  );
  return children;
}

function useIsLastListener(bloc: WallPostBloc): () => boolean {
  const [self] = useState(() => ({}));
  useEffect(() => {
    listeners.set(bloc, [...(listeners.get(bloc) ?? []), self]);
    return () => {
      const others = listeners.get(bloc)?.filter((each) => each !== self) ?? [];
      listeners.set(bloc, others);
    };
  }, [bloc, self]);
  return () => listeners.get(bloc)?.at(-1) === self;
}

function messagesFor(state: WallPostState): string[] {
  const { isFavourite, isPinned, isUnsubscribed } = state;
  const messages: [happened: boolean, text: string][] = [
    [state.reportSuccess, texts.postReported],
    [isUnsubscribed === true, texts.unsubscribed],
    [isUnsubscribed === false, texts.subscribed],
    [isPinned === true, texts.pinned],
    [isPinned === false, texts.unpinned],
    [isFavourite === true, texts.favourited],
    [isFavourite === false, texts.unfavourited],
    [state.postDeleted, texts.postDeleted],
    [state.postSubmitted, texts.commentPosted],
    [state.replySubmitted, texts.replyPosted],
    [state.postEdited, texts.commentEdited],
  ];
  return messages.flatMap(([happened, text]) => (happened ? text : []));
}
