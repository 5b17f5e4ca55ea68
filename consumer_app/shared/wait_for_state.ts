import type { StateStream } from './state_stream';

/** The first state from now on that is wanted. */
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
