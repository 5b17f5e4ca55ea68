import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import type { WallPostState } from '../../blocs/states/bloc_wall_post_state';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { wallOutcomeTexts as texts } from '../../strings/uk/wall_texts';
import { showSnackBar } from '../ui_library/messages/snack_bar';

/**
 * The listeners of each wall, in the order in which they were mounted. Only the last one shows messages. While a thread
 * is open above its wall, that is the listener of the thread.
 */
const listeners = new WeakMap<WallPostBloc, object[]>();

/**
 * Wraps a whole wall or thread, even an empty one. Shows messages about the customer's changes, and calls `onReload`
 * after a new post or reply.
 */
export function WallPostEventListener({
  bloc,
  onReload,
  isThread = false,
  children,
}: {
  bloc: WallPostBloc;
  onReload: () => void;
  /** Set for a thread: calls `onReload` for new replies instead of new posts. */
  isThread?: boolean;
  children: ReactNode;
}) {
  const isLast = useIsLastListener(bloc);
  useBlocEffect(
    bloc,
    (state) => {
      if (isLast()) for (const text of outcomesOf(state)) showSnackBar(text);
      // Also runs while a thread covers the wall, because a post can succeed then.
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

function outcomesOf(state: WallPostState): string[] {
  const { isFavourite, isPinned, isUnsubscribed } = state;
  const outcomes: [happened: boolean, text: string][] = [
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
  return outcomes.flatMap(([happened, text]) => (happened ? text : []));
}
