import type { ComponentType } from 'react';

/** For pages that answer whoever opened them. */
export interface Closable<R = undefined> {
  close: (result?: R) => void;
}

export type RouteArguments<P> = Omit<P, 'close'>;
export type RouteResult<P> = P extends { close: (result?: infer R) => void } ? R : undefined;

export interface PageRoute<P extends object> {
  readonly name: string;
  /** The page's view, once its code has been loaded. */
  readonly view: ComponentType<P> | undefined;
  /** It is only a frame around stacks of pages. */
  readonly holdsPages: boolean;
  /** Neither the system's back action nor a swipe leaves it, from the moment it opens. */
  readonly isFinal: boolean;
  load(): Promise<ComponentType<P>>;
}

/** Names a page and says where its code is, which is loaded when the page is first opened. */
export function pageRoute<P extends object>(
  name: string,
  importView: () => Promise<ComponentType<P>>,
  { holdsPages = false, isFinal = false } = {},
): PageRoute<P> {
  let view: ComponentType<P> | undefined;
  let loading: Promise<ComponentType<P>> | undefined;
  return {
    name,
    holdsPages,
    isFinal,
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
