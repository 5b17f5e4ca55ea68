import type { ComponentType } from 'react';
import { lazyComponent } from '../lazy_component';
import type { LazyComponent } from '../lazy_component';

/** For pages that answer whoever opened them. */
export interface Closable<R = undefined> {
  close: (result?: R) => void;
}

export type RouteArguments<P> = Omit<P, 'close'>;
export type RouteResult<P> = P extends { close: (result?: infer R) => void } ? R : undefined;

export interface PageRoute<P extends object> extends LazyComponent<P> {
  readonly name: string;
  /** It is only a frame around stacks of pages. */
  readonly holdsPages: boolean;
  /** Neither the system's back action nor a swipe leaves it, from the moment it opens. */
  readonly isFinal: boolean;
}

/** Names a page and says where its code is, which is loaded when the page is first opened. */
export function pageRoute<P extends object>(
  name: string,
  importView: () => Promise<ComponentType<P>>,
  { holdsPages = false, isFinal = false } = {},
): PageRoute<P> {
  return Object.assign(lazyComponent(importView), { name, holdsPages, isFinal });
}
