import {
  CommonActions,
  StackActions,
  createNavigationContainerRef,
} from '@react-navigation/native';
import type { NavigationAction, NavigationState } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { doubleTapWindow } from '../double_taps';
import { isWithinLast } from '../is_within_last';
import { livePage, openPage, pageIdOf } from './live_pages';
import type { LivePage, Transition } from './live_pages';
import type { PageRoute, RouteArguments, RouteResult } from './page_route';
import { sameArguments } from './same_arguments';
import { findTabStack } from './tab_stack';
import type { StackLocation } from './tab_stack';

export const navigationRef = createNavigationContainerRef();

const push = (id: string) => StackActions.push('page', { id });
const replace = (id: string) => StackActions.replace('page', { id });
const resetStack = (id: string) =>
  CommonActions.reset({ index: 0, routes: [{ name: 'page', params: { id } }] });

/** Opens and closes pages, either in the stack of the whole app or in that of one tab. */
export class PageNavigator {
  private pendingPage: LivePage | undefined;

  constructor(private readonly tab?: string) {}

  /** Opens a page. Resolves when the page has closed, with its result if it returned one. */
  push<P extends object>(
    route: PageRoute<P>,
    props: RouteArguments<P>,
    transition: Transition = 'platform',
  ): Promise<RouteResult<P> | undefined> {
    const page = this.findOpeningPage(route, props) ?? this.open(route, props, transition, push);
    return page.result as Promise<RouteResult<P> | undefined>;
  }

  /** Replaces the page on top. */
  replace<P extends object>(
    route: PageRoute<P>,
    props: RouteArguments<P>,
    transition: Transition = 'none',
  ): void {
    this.open(route, props, transition, replace);
  }

  /**
   * Replaces the page `previous`, even if a dialog is above it. If `previous` is open twice, replaces both with one new
   * page. If `previous` isn't open, opens the new page on top.
   */
  replacePage<F extends object, P extends object>(
    previous: PageRoute<F>,
    route: PageRoute<P>,
    props: RouteArguments<P>,
    transition: Transition = 'none',
  ): void {
    const state = this.state();
    const isPrevious = (id: string) => (livePage(id)?.page?.route as unknown) === previous;
    const previousIndex = state?.routes.findLastIndex((each) => isPrevious(pageIdOf(each))) ?? -1;
    // Ignore the second tap of a double tap: the first one has already replaced `previous`.
    if (previousIndex < 0 && this.findOpeningPage(route, props)) return;
    this.open(route, props, transition, (id) => {
      if (!state || previousIndex < 0) return push(id);
      const routes = state.routes.flatMap((each, index) => {
        if (index === previousIndex) return { name: 'page', params: { id } };
        return isPrevious(pageIdOf(each)) ? [] : each;
      });
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }

  /** Closes all pages of the stack and opens this one. */
  resetTo<P extends object>(
    route: PageRoute<P>,
    props: RouteArguments<P>,
    transition: Transition = 'none',
  ): void {
    this.open(route, props, transition, resetStack);
  }

  /** Shows a sheet or dialog above the page on top. Resolves when it has closed. */
  show<R>(
    name: string,
    overlay: (close: (result?: R) => void) => ReactNode,
  ): Promise<R | undefined> {
    const page = openPage({ name, transition: 'none', overlay });
    this.dispatch(push(page.id), page);
    return page.result as Promise<R | undefined>;
  }

  popToFirst(): void {
    if ((this.state()?.routes.length ?? 0) > 1) this.dispatch(StackActions.popToTop());
  }

  /** Closes the page on top. Returns false if that is the first page, which stays open. */
  pop(): boolean {
    const canPop = (this.state()?.routes.length ?? 0) > 1;
    if (canPop) this.dispatch(StackActions.pop());
    return canPop;
  }

  /** Closes the page with this id, even if other pages are above it. */
  close(id: string, result?: unknown): void {
    const state = this.state();
    const page = livePage(id);
    if (!state || !page) return;
    const routes = state.routes.filter((route) => pageIdOf(route) !== id);
    if (routes.length === state.routes.length || routes.length === 0) return;
    page.settle(result);
    const isTop = pageIdOf(state.routes.at(-1)!) === id;
    this.dispatch(
      isTop
        ? StackActions.pop()
        : CommonActions.reset({ ...state, routes, index: routes.length - 1 }),
    );
  }

  firstPage(): LivePage | undefined {
    const first = this.state()?.routes[0];
    return first && livePage(pageIdOf(first));
  }

  topPage(): LivePage | undefined {
    const top = this.state()?.routes.at(-1);
    return top && livePage(pageIdOf(top));
  }

  /**
   * True if this stack contains the page, sheet or dialog on top. False if the customer has selected another tab, or
   * has opened a page on top of the tabs.
   */
  isVisible(): boolean {
    const top = this.topPage();
    return top !== undefined && top.id === pageIdOf(navigationRef.getCurrentRoute()!);
  }

  /**
   * Returns the page on top if it has just been opened with the same arguments. Prevents opening the page twice, after
   * a double tap or if a link is delivered twice.
   */
  private findOpeningPage(route: unknown, props: object): LivePage | undefined {
    const top = this.pendingPage ?? this.topPage();
    if (!top?.page || top.page.route !== route) return undefined;
    const isOpening =
      isWithinLast(doubleTapWindow, top.openedAt) && sameArguments(top.page.props, props);
    return isOpening ? top : undefined;
  }

  private open<P extends object>(
    route: PageRoute<P>,
    props: RouteArguments<P>,
    transition: Transition,
    action: (id: string) => NavigationAction,
  ): LivePage {
    const page = openPage({
      name: route.name,
      transition,
      page: { route: route as unknown as PageRoute<object>, props },
    });
    this.dispatch(action(page.id), page);
    return page;
  }

  private dispatch(action: NavigationAction, opened?: LivePage): void {
    const location = this.locate();
    if (location?.state) navigationRef.dispatch({ ...action, target: location.state.key });
    else if (location && opened) this.openLater(action, opened);
    // While no stack is mounted, such as during a sign-out, the page can't open. Resolve its result, so that the caller
    // doesn't wait for it forever.
    else opened?.settle();
  }

  /** Opens a page in a tab that is not mounted yet, as soon as the tab's stack is mounted. */
  private openLater(action: NavigationAction, opened: LivePage): void {
    this.pendingPage = opened;
    const stopListening = navigationRef.addListener('state', () => {
      const location = this.locate();
      if (location && !location.state) return;
      stopListening();
      this.pendingPage = undefined;
      this.dispatch(action, opened);
    });
  }

  private state(): NavigationState | undefined {
    return this.locate()?.state;
  }

  private locate(): StackLocation | undefined {
    if (!navigationRef.isReady()) return undefined;
    const root = navigationRef.getRootState();
    return this.tab === undefined ? { state: root } : findTabStack(root, this.tab);
  }
}

export const rootNavigator = new PageNavigator();
