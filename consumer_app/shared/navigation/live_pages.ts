import type { NavigationState, PartialState } from '@react-navigation/native';
import type { ReactNode } from 'react';
import type { PageRoute } from './page_route';

/**
 * How a page appears. `platform`: with the system's own animation, but at once in browsers. `fade`: within 200 ms.
 * `none`: at once. Sheets and dialogs use `none`, and animate themselves.
 */
export type Transition = 'platform' | 'fade' | 'none';

export type Close = (result?: unknown) => void;

export interface PageObserver {
  /** Called when this page was closed. */
  didPop?(): void;
  /** Called when the page above this one was closed, and this one is on top again. */
  didPopNext?(): void;
}

interface PageContent {
  readonly name: string;
  readonly transition: Transition;
  /** The page and its arguments. Missing for a sheet or dialog. */
  readonly page?: { route: PageRoute<object>; props: object };
  /** The content of a sheet or dialog, which leaves the page below visible. */
  readonly overlay?: (close: Close) => ReactNode;
}

export interface LivePage extends PageContent {
  readonly id: string;
  /**
   * The page's number in the order of opening. Unlike `openedAt`, it is still in order after the phone's clock was set
   * back.
   */
  readonly number: number;
  readonly openedAt: number;
  readonly result: Promise<unknown>;
  settle(result?: unknown): void;
  readonly observers: Set<PageObserver>;
  hasAppeared: boolean;
}

type AnyState = NavigationState | PartialState<NavigationState>;

// All open pages by id. The navigation state only holds their ids: it shouldn't store arguments such as blocs and
// callbacks.
const pages = new Map<string, LivePage>();
let lastNumber = 0;

export function openPage(content: PageContent): LivePage {
  let settle!: (result?: unknown) => void;
  const result = new Promise<unknown>((resolve) => (settle = resolve));
  const number = ++lastNumber;
  const page: LivePage = {
    ...content,
    id: `${content.name} ${number}`,
    number,
    openedAt: Date.now(),
    result,
    settle,
    observers: new Set(),
    hasAppeared: false,
  };
  pages.set(page.id, page);
  return page;
}

export const livePage = (id: string): LivePage | undefined => pages.get(id);

export function observePage(id: string, observer: PageObserver): () => void {
  const observers = pages.get(id)?.observers;
  observers?.add(observer);
  return () => void observers?.delete(observer);
}

export const pageIdOf = (route: { params?: object }): string =>
  (route.params as { id?: string } | undefined)?.id ?? '';

function* stacksIn(state: AnyState | undefined): Generator<LivePage[]> {
  if (!state) return;
  yield state.routes.flatMap((route) => livePage(pageIdOf(route)) ?? []);
  for (const route of state.routes) yield* stacksIn(route.state);
}

/** Returns the page that the customer sees. Ignores sheets and dialogs above it. */
export function visiblePage(state: AnyState | undefined): LivePage | undefined {
  const candidates = state?.routes.slice(0, (state.index ?? state.routes.length) + 1);
  const route = candidates?.findLast((each) => !livePage(pageIdOf(each))?.overlay);
  return route && (visiblePage(route.state) ?? livePage(pageIdOf(route)));
}

const topPageOf = (stack: readonly LivePage[]) => stack.findLast((page) => !page.overlay);

let topPages = new Set<LivePage>();

/**
 * Resolves the results of closed pages, and notifies the observers. Finds closed pages by comparing the navigation
 * state with `pages`, since a swipe or the system's back action can close them, too.
 */
export function resolveClosedPages(state: AnyState | undefined): void {
  const stacks = [...stacksIn(state)];
  const livePages = new Set(stacks.flat());
  for (const page of livePages) page.hasAppeared = true;

  const closed = [...pages.values()].filter((page) => page.hasAppeared && !livePages.has(page));
  for (const page of closed) {
    pages.delete(page.id);
    for (const observer of page.observers) observer.didPop?.();
    page.settle();
  }

  const previousTopPages = topPages;
  topPages = new Set(stacks.flatMap((stack) => topPageOf(stack) ?? []));
  const closedPages = closed.filter((page) => !page.overlay);
  if (closedPages.length === 0) return;
  for (const page of topPages) {
    const wasCovered = !previousTopPages.has(page) && page.number < closedPages[0]!.number;
    if (!wasCovered) continue;
    for (const observer of page.observers) observer.didPopNext?.();
  }
}
