import type { ComponentType } from 'react';

/**
 * A view whose code is loaded when first needed. Unlike with React's `lazy`, loading can be retried after a failure.
 */
export interface LazyComponent<P extends object> {
  /** `undefined` until the code is loaded. */
  readonly view: ComponentType<P> | undefined;
  load(): Promise<ComponentType<P>>;
}

export function lazyComponent<P extends object>(
  importView: () => Promise<ComponentType<P>>,
): LazyComponent<P> {
  let view: ComponentType<P> | undefined;
  let loading: Promise<ComponentType<P>> | undefined;
  return {
    get view() {
      return view;
    },
    load() {
      loading ??= importView().then(
        (loaded) => (view = loaded),
        (error: unknown) => {
          // After a failure, the next call loads the code again.
          loading = undefined;
          throw error;
        },
      );
      return loading;
    },
  };
}
