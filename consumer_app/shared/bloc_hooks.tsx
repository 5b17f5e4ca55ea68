import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { afterFrame } from './after_frame';
import type { PublishedState, StateStream } from './state_stream';

export interface StateSource<S> {
  readonly state: StateStream<S>;
  readonly initialState?: S;
}

/**
 * Returns the bloc's latest state, and renders the view with each new one. `version` increases with every state, even
 * if a bloc changes an object in place and publishes it again. Pass `version` to lists and memoised rows, so that they
 * render, too.
 */
export function useBlocState<S>(bloc: StateSource<S>): { state: S | undefined; version: number } {
  const subscribe = useCallback((onChange: () => void) => bloc.state.subscribe(onChange), [bloc]);
  const readVersion = () => bloc.state.version;
  const version = useSyncExternalStore(subscribe, readVersion, readVersion);
  return { state: bloc.state.latest ?? bloc.initialState, version };
}

/**
 * Calls `read` after each new state of the bloc, and returns the result. Renders the view only when the result changes.
 */
export function useBlocSelector<S, P extends string | number | boolean | undefined>(
  bloc: StateSource<S>,
  read: () => P,
): P {
  const subscribe = useCallback((onChange: () => void) => bloc.state.subscribe(onChange), [bloc]);
  return useSyncExternalStore(subscribe, read, read);
}

/**
 * Calls `reaction` once for each new state, in order, after the next frame. With `replay: true`, also calls it for the
 * latest state from before the view was mounted.
 */
export function useBlocEffect<S>(
  bloc: StateSource<S>,
  reaction: (state: S) => void,
  { replay }: { replay: boolean },
): void {
  const latestReaction = useRef(reaction);
  useEffect(() => {
    latestReaction.current = reaction;
  });
  // Read the latest state while rendering. The effect below runs later, and would miss a state published before it.
  const seen = useMemo(
    () => ({ last: bloc.state.lastPublished, isHandled: !replay }),
    [bloc, replay],
  );

  useEffect(() => {
    let isMounted = true;
    let { last } = seen;
    const react = (next: PublishedState<S>) =>
      afterFrame(() => {
        if (!isMounted) return;
        seen.last = next;
        seen.isHandled = true;
        latestReaction.current(next.state as S);
      });
    const catchUp = () => {
      while (last.next) {
        last = last.next;
        react(last);
      }
    };
    if (!seen.isHandled && last.state !== undefined) react(last);
    catchUp();
    const unsubscribe = bloc.state.subscribe(catchUp);
    return () => {
      isMounted = false;
      unsubscribe();
    };
  }, [bloc, seen]);
}

/** Creates a bloc, and disposes it when the view unmounts. The bloc handles `firstEvent` during the first render. */
export function useOwnedBloc<E, B extends { dispose(): void; begin(event: E): void }>(
  create: () => B & { begin(event: E): void },
  firstEvent?: () => E,
): B {
  const [bloc] = useState(() => {
    const newBloc = create();
    if (firstEvent) newBloc.begin(firstEvent());
    return newBloc;
  });
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      // In strict mode, React unmounts and remounts every new view once. Dispose only if the view stays unmounted.
      queueMicrotask(() => {
        if (!isMounted.current) bloc.dispose();
      });
    };
  }, [bloc]);
  return bloc;
}
