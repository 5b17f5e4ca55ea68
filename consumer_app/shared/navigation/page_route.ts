import type { ComponentType } from 'react';
import { lazyComponent } from '../lazy_component';
import type { LazyComponent } from '../lazy_component';

/** The props of a page that can close itself, and return a result to the code that opened it. */
export interface Closable<R = undefined> {
  close: (result?: R) => void;
}

export type RouteArguments<P> = Omit<P, 'close'>;
export type RouteResult<P> = P extends { close: (result?: infer R) => void } ? R : undefined;

export interface PageRoute<P extends object> extends LazyComponent<P> {
  readonly name: string;
  /** True if other pages open inside this one, as they do on the page with the tabs. */
  readonly containsPages: boolean;
  /** True if the system's back action and the back swipe are blocked, even while the code of the page is loading. */
  readonly disablesBack: boolean;
}

/** Declares a page. Its code is loaded when the page is first opened, or earlier by `load()`. */
export function pageRoute<P extends object>(
  name: string,
  importView: () => Promise<ComponentType<P>>,
  { containsPages = false, disablesBack = false } = {},
): PageRoute<P> {
  return Object.assign(lazyComponent(importView), { name, containsPages, disablesBack });
}
