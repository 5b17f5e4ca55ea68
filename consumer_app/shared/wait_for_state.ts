import type { StateStream } from './state_stream';

/** Resolves with the next state for which `isWanted` returns true. Ignores the current state. */
export const waitForState = <S>(
  { state }: { state: StateStream<S> },
  isWanted: (state: S) => boolean,
): Promise<S> =>
  new Promise((resolve) => {
    const stop = state.subscribe(() => {
      const { latest } = state;
      if (latest === undefined || !isWanted(latest)) return;
      stop();
      resolve(latest);
    });
  });
