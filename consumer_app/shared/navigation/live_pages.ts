import type { NavigationState, PartialState } from '@react-navigation/native';
import type { ReactNode } from 'react';
import type { PageRoute } from './page_route';

/** `platform`: as the system opens pages; `fade` takes 200 ms; an overlay moves its own content. */
export type Transition = 'platform' | 'fade' | 'none';

export type Close = (result?: unknown) => void;

export interface PageObserver {
  /** This page was closed. */
  didPop?(): void;
  /** The page above was closed and this one is in front again. */
  didPopNext?(): void;
}

interface PageContent {
  readonly name: string;
  readonly transition: Transition;
  /** A page of its own, with its arguments … */
  readonly page?: { route: PageRoute<object>; props: object };
  /** … or a sheet or dialog, through which the page below stays visible. */
  readonly overlay?: (close: Close) => ReactNode;
}

export interface LivePage extends PageContent {
  readonly id: string;
  /** Higher for each page that opens, also once the phone's clock was set back. */
  readonly number: number;
  readonly openedAt: number;
  readonly result: Promise<unknown>;
  settle(result?: unknown): void;
  readonly observers: Set<PageObserver>;
  hasAppeared: boolean;
}

type AnyState = NavigationState | PartialState<NavigationState>;

// Arguments stand here and not in the navigation state, so that they may hold blocs and callbacks.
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

/** The page that the customer looks at. A sheet above it does not count. */
export function visiblePage(state: AnyState | undefined): LivePage | undefined {
  const reached = state?.routes.slice(0, (state.index ?? state.routes.length) + 1);
  const route = reached?.findLast((each) => !livePage(pageIdOf(each))?.overlay);
  return route && (visiblePage(route.state) ?? livePage(pageIdOf(route)));
}

const topPageOf = (stack: readonly LivePage[]) => stack.findLast((page) => !page.overlay);

let topPages = new Set<LivePage>();

/**
 * Compares the navigators' state with the table: whatever way a page was left, by a button, a swipe or
 * the system's back action, whoever opened it gets an answer here.
 */
export function settleClosedPages(state: AnyState | undefined): void {
  const stacks = [...stacksIn(state)];
  const living = new Set(stacks.flat());
  for (const page of living) page.hasAppeared = true;

  const closed = [...pages.values()].filter((page) => page.hasAppeared && !living.has(page));
  for (const page of closed) {
    pages.delete(page.id);
    for (const observer of page.observers) observer.didPop?.();
    page.settle();
  }

  const formerTopPages = topPages;
  topPages = new Set(stacks.flatMap((stack) => topPageOf(stack) ?? []));
  const closedPages = closed.filter((page) => !page.overlay);
  if (closedPages.length === 0) return;
  for (const page of topPages) {
    const wasCovered = !formerTopPages.has(page) && page.number < closedPages[0]!.number;
    if (!wasCovered) continue;
    for (const observer of page.observers) observer.didPopNext?.();
  }
}
