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
const startAnew = (id: string) =>
  CommonActions.reset({ index: 0, routes: [{ name: 'page', params: { id } }] });

/** The stack of the whole app, or of one tab. */
export class PageNavigator {
  private waitingPage: LivePage | undefined;

  constructor(private readonly tab?: string) {}

  /** Opens a page, and answers once it has closed, whatever way. */
  push<P extends object>(
    route: PageRoute<P>,
    props: RouteArguments<P>,
    transition: Transition = 'platform',
  ): Promise<RouteResult<P> | undefined> {
    const page = this.pageOpening(route, props) ?? this.open(route, props, transition, push);
    return page.result as Promise<RouteResult<P> | undefined>;
  }

  /** Puts a page in the place of the one in front. */
  replace<P extends object>(
    route: PageRoute<P>,
    props: RouteArguments<P>,
    transition: Transition = 'none',
  ): void {
    this.open(route, props, transition, replace);
  }

  /**
   * Puts a page in the place of another one, also under a dialog. It lies on top if that one has gone. A link
   * can have opened the other one twice: then its lower copy closes.
   */
  replacePage<F extends object, P extends object>(
    former: PageRoute<F>,
    route: PageRoute<P>,
    props: RouteArguments<P>,
    transition: Transition = 'none',
  ): void {
    const state = this.state();
    const isFormer = (id: string) => (livePage(id)?.page?.route as unknown) === former;
    const place = state?.routes.findLastIndex((each) => isFormer(pageIdOf(each))) ?? -1;
    // The first of two taps has replaced it already.
    if (place < 0 && this.pageOpening(route, props)) return;
    this.open(route, props, transition, (id) => {
      if (!state || place < 0) return push(id);
      const routes = state.routes.flatMap((each, index) => {
        if (index === place) return { name: 'page', params: { id } };
        return isFormer(pageIdOf(each)) ? [] : each;
      });
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }

  /** Opens a page as the only one. */
  resetTo<P extends object>(
    route: PageRoute<P>,
    props: RouteArguments<P>,
    transition: Transition = 'none',
  ): void {
    this.open(route, props, transition, startAnew);
  }

  /** Shows a sheet or dialog above the page in front. */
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

  /** False when only the first page is left. */
  pop(): boolean {
    const canPop = (this.state()?.routes.length ?? 0) > 1;
    if (canPop) this.dispatch(StackActions.pop());
    return canPop;
  }

  /** Closes this very page, also when others lie above it. */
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

  /** The same page, where the first of two quick taps has just opened it, or a link that came twice. */
  private pageOpening(route: unknown, props: object): LivePage | undefined {
    const top = this.waitingPage ?? this.topPage();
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
    const place = this.place();
    if (place?.state) navigationRef.dispatch({ ...action, target: place.state.key });
    else if (place && opened) this.openLater(action, opened);
    // Without its stack, for example during a sign-out, a page cannot open. Nobody shall wait for it.
    else opened?.settle();
  }

  /** A tab is made when it is first needed. What is opened in it before waits for its stack. */
  private openLater(action: NavigationAction, opened: LivePage): void {
    this.waitingPage = opened;
    const stopListening = navigationRef.addListener('state', () => {
      const place = this.place();
      if (place && !place.state) return;
      stopListening();
      this.waitingPage = undefined;
      this.dispatch(action, opened);
    });
  }

  private state(): NavigationState | undefined {
    return this.place()?.state;
  }

  private place(): StackLocation | undefined {
    if (!navigationRef.isReady()) return undefined;
    const root = navigationRef.getRootState();
    return this.tab === undefined ? { state: root } : findTabStack(root, this.tab);
  }
}

export const rootNavigator = new PageNavigator();
