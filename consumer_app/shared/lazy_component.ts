import type { ComponentType } from 'react';

/**
 * A view whose code is loaded when somebody first needs it. Not by React's `lazy`: that can begin to load several
 * times, and a failure there would end the page for good.
 */
export interface LazyComponent<P extends object> {
  /** Nothing until the code is there. */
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
          // The next attempt asks for the code again.
          loading = undefined;
          throw error;
        },
      );
      return loading;
    },
  };
}
