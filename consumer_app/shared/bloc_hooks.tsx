import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { afterFrame } from './after_frame';
import type { StatePlace, StateStream } from './state_stream';

export interface StateSource<S> {
  readonly state: StateStream<S>;
  readonly initialState?: S;
}

/**
 * The bloc's latest state. The version changes with every state, also when a bloc publishes the same
 * object after changing it: pass it on to lists and memoised rows.
 */
export function useBlocState<S>(bloc: StateSource<S>): { state: S | undefined; version: number } {
  const subscribe = useCallback((onChange: () => void) => bloc.state.subscribe(onChange), [bloc]);
  const readVersion = () => bloc.state.version;
  const version = useSyncExternalStore(subscribe, readVersion, readVersion);
  return { state: bloc.state.latest ?? bloc.initialState, version };
}

/** For a view that shows one part of what many pages share: changes of the others leave it alone. */
export function useBlocSelector<S, P extends string | number | boolean | undefined>(
  bloc: StateSource<S>,
  read: () => P,
): P {
  const subscribe = useCallback((onChange: () => void) => bloc.state.subscribe(onChange), [bloc]);
  return useSyncExternalStore(subscribe, read, read);
}

/**
 * Runs the reaction once for every state, in order, after the frame. `replay` says whether the state
 * that is there when the view appears still counts as new.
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
  // Taken while rendering, so that a state published before the effect runs is not missed.
  const seen = useMemo(() => ({ place: bloc.state.place, isHandled: !replay }), [bloc, replay]);

  useEffect(() => {
    let isMounted = true;
    let { place } = seen;
    const react = (next: StatePlace<S>) =>
      afterFrame(() => {
        if (!isMounted) return;
        seen.place = next;
        seen.isHandled = true;
        latestReaction.current(next.state as S);
      });
    const catchUp = () => {
      while (place.next) {
        place = place.next;
        react(place);
      }
    };
    if (!seen.isHandled && place.state !== undefined) react(place);
    catchUp();
    const unsubscribe = bloc.state.subscribe(catchUp);
    return () => {
      isMounted = false;
      unsubscribe();
    };
  }, [bloc, seen]);
}

/** A bloc that lives as long as the view. It begins with the first event as soon as it is made. */
export function useOwnedBloc<E, B extends { dispose(): void; begin(event: E): void }>(
  create: () => B & { begin(event: E): void },
  firstEvent?: () => E,
): B {
  const [bloc] = useState(() => {
    const made = create();
    if (firstEvent) made.begin(firstEvent());
    return made;
  });
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      // Development mode runs effects twice; only a view that stays away has gone.
      queueMicrotask(() => {
        if (!isMounted.current) bloc.dispose();
      });
    };
  }, [bloc]);
  return bloc;
}
