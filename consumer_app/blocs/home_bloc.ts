import { HomeRules } from '../model/home/home_rules';
import type { WebPromoData, WebPromoDataList } from '../model/promos/web_promo_data';
import { pagePictures } from '../platform/page_pictures';
import type { ContentOptions } from '../services/rule_service';
import { merge } from '../shared/merge';
import { bufferInitial } from '../shared/buffer_initial';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { isWithinLast } from '../shared/is_within_last';
import { RequestSequence } from './pieces/request_sequence';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import {
  HomeEventFetchPromo,
  HomeEventSetFreeBottle,
  HomeEventSetNextCase,
} from './events/bloc_home_event';
import type { HomeEvent } from './events/bloc_home_event';
import { FreeBottleBloc } from './free_bottle_bloc';
import { findFreeBottles, openOffers } from './home/free_bottles';
import type { HomeContent, HomeUpdate } from './home/home_content';
import { HomePromo, keepPositions } from './home/home_promos';
import type { GroupDeal, NextCasePromo, PromoEntry } from './home/home_promos';
import { findNextCases, withNextCase } from './home/next_cases';
import { findRules } from './home/rules';
import { findWebBanner, findWebPromotions } from './home/web_promotions';
import { HomeState } from './states/bloc_home_state';

/**
 * How long the carousel waits for its promotions, in milliseconds. It then appears without those that are still
 * loading.
 */
const timeLimit = 5_000;

/**
 * How long the carousel stays on its first page, in milliseconds. During this time, the other pages can still be
 * reordered.
 */
const carouselDelay = 2_000;

interface Refresh extends Caller {
  readonly event: HomeEventFetchPromo;
  readonly options: ContentOptions;
}

/**
 * Loads what the home tab promotes. Views read the fields, which keep their values until a refresh has loaded new ones.
 */
export class HomeBloc extends BlocEventStateBase<HomeEvent, HomeState> implements HomeContent {
  static readonly instance = singleton('customer', () => new HomeBloc());

  rules = new HomeRules();
  /** The pages of the carousel, in order. `undefined` until they have loaded or failed. */
  promos: readonly PromoEntry[] | undefined;
  /** The next cases whose contents the customer can see. */
  nextCases: readonly NextCasePromo[] = [];
  groupDeal: GroupDeal | undefined;
  webPromoList: WebPromoDataList | undefined;
  webBanner: WebPromoData | undefined;
  private readonly refreshes = new RequestSequence();
  private carouselBegan = 0;
  private followsOffers = false;
  private shownOffers: unknown;

  protected async *eventHandler(event: HomeEvent): AsyncGenerator<HomeState> {
    if (event instanceof HomeEventFetchPromo) yield* this.refresh(event);
    else if (event instanceof HomeEventSetFreeBottle) {
      if (!this.promos) return;
      this.changeCarousel();
      yield new HomeState(this.currentState);
    } else if (event instanceof HomeEventSetNextCase) {
      const nextCases = withNextCase(this.nextCases, event.nextCase);
      if (nextCases === this.nextCases) return;
      this.nextCases = nextCases;
      this.changeCarousel();
      yield new HomeState(this.currentState);
    } else event satisfies never;
  }

  protected override failureState(): HomeState {
    return new HomeState({ hasNetworkFailure: true });
  }

  private async *refresh(event: HomeEventFetchPromo) {
    this.followOffers();
    const { isLatest } = this.refreshes.begin();
    yield new HomeState({ isFetching: true });
    let hasNetworkFailure = false;
    const failing = (isTold: boolean): ContentOptions => ({
      reportFailure(failure) {
        hasNetworkFailure = true;
        if (isTold) failure.report();
      },
    });
    const request = { event, bloc: this, options: failing(!event.isSilent) };
    // Load the group deal separately, so that the tab doesn't wait for it: if there is none, the response can take
    // seconds.
    const finds = merge([this.findTab(request, failing), this.findGroupDeal(request)]);
    let isLoaded = false;
    const state = () => {
      if (!isLoaded) return new HomeState({ isFetching: true });
      const { hasNetworkFailure: hasNoSamples = false } =
        FreeBottleBloc.instance().currentState ?? {};
      return new HomeState({ isLoaded, hasNetworkFailure: hasNetworkFailure || hasNoSamples });
    };
    for await (const { beginsCarousel, changesCarousel, completesTab, ...found } of finds) {
      if (!isLatest()) return;
      Object.assign(this, found);
      if (beginsCarousel) this.beginCarousel();
      else if (changesCarousel) this.changeCarousel();
      isLoaded ||= completesTab ?? false;
      yield state();
    }
  }

  /**
   * Loads everything that the home tab waits for. To add content, write a generator function such as `findWebBanner`,
   * and merge it here.
   */
  private async *findTab(
    request: Refresh,
    failing: (isTold: boolean) => ContentOptions,
  ): AsyncGenerator<HomeUpdate> {
    yield* merge([
      this.findPromos(request),
      findWebBanner(request, request.options),
      // Don't report a failure of the rules: the tab works without them.
      findRules(request, this.rules, failing(false)),
    ]);
    yield { completesTab: true };
  }

  /**
   * Loads the promotions of the carousel. The carousel appears when all of them have loaded, or after the time limit.
   * Promotions that load later are then added.
   */
  private async *findPromos(request: Refresh): AsyncGenerator<HomeUpdate> {
    let isFirst = true;
    const sources = merge<HomeUpdate>([
      findNextCases(request, request.options),
      findFreeBottles(request.event.isSilent),
      findWebPromotions(request, request.options),
    ]);
    for await (const finds of bufferInitial(sources, timeLimit)) {
      yield { ...Object.assign({}, ...finds), beginsCarousel: isFirst, changesCarousel: true };
      isFirst = false;
    }
  }

  private async *findGroupDeal(request: Refresh): AsyncGenerator<HomeUpdate> {
    // At launch, wait until the first pictures are shown. Importing the code for the group deal earlier would delay
    // them.
    if (this.carouselBegan === 0) await pagePictures.waitUntilShown();
    const { findGroupDeal } = await import('./home/group_deal');
    yield* findGroupDeal(request, request.options);
  }

  private beginCarousel(): void {
    this.promos = this.entries();
    this.carouselBegan = Date.now();
  }

  /** Updates the carousel. Pages that the customer may have seen keep their positions. */
  private changeCarousel(): void {
    if (!this.promos) return;
    const isNew = isWithinLast(carouselDelay, this.carouselBegan);
    this.promos = keepPositions(isNew ? this.promos.slice(0, 1) : this.promos, this.entries());
  }

  /** Returns the pages in this order: next cases, free samples, the group deal, the editors' promotions. */
  private entries(): PromoEntry[] {
    const { groupDeal, webPromoList } = this;
    return [
      ...this.nextCases,
      ...openOffers().map((item) => ({ kind: HomePromo.freeBottle, item }) as const),
      ...(groupDeal ? [{ kind: HomePromo.marketplace, item: groupDeal } as const] : []),
      ...(webPromoList?.promos ?? []).map((item) => ({ kind: HomePromo.web, item }) as const),
    ];
  }

  private followOffers(): void {
    if (this.followsOffers) return;
    this.followsOffers = true;
    const bloc = FreeBottleBloc.instance();
    bloc.state.subscribe(() => {
      if (bloc.freeBottleReply === this.shownOffers) return;
      this.shownOffers = bloc.freeBottleReply;
      this.emitEvent(new HomeEventSetFreeBottle());
    });
  }
}

export const homeBlocProvider = singletonProvider(HomeBloc.instance);
