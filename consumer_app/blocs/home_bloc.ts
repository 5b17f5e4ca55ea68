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
import { loadFreeBottles, findOpenOffers } from './home/free_bottles';
import type { HomeContent, HomeUpdate } from './home/home_content';
import { HomePromo, keepPositions } from './home/home_promos';
import type { GroupDeal, NextCasePromo, PromoEntry } from './home/home_promos';
import { loadNextCases, withNextCase } from './home/next_cases';
import { loadRules } from './home/rules';
import { loadWebBanner, loadWebPromotions } from './home/web_promotions';
import { HomeState } from './states/bloc_home_state';

/**
 * How long the carousel waits for its promotions, in milliseconds. It then appears without those that are still
 * loading.
 */
const carouselTimeLimit = 5_000;

/**
 * How long the pages after the first one can still be reordered once the carousel has appeared, in milliseconds. The
 * customer has probably not seen these pages yet.
 */
const carouselDelay = 2_000;

interface Refresh extends Caller {
  readonly event: HomeEventFetchPromo;
  readonly options: ContentOptions;
}

/** Loads what the home tab promotes. Views read the fields, which keep their previous values during a refresh. */
export class HomeBloc extends BlocEventStateBase<HomeEvent, HomeState> implements HomeContent {
  static readonly instance = singleton('customer', () => new HomeBloc());

  rules = new HomeRules();
  /** The pages of the carousel, in order. `undefined` until the carousel is ready to appear. */
  promos: readonly PromoEntry[] | undefined;
  /** The next cases that have contents, and that the customer can still change. */
  nextCases: readonly NextCasePromo[] = [];
  groupDeal: GroupDeal | undefined;
  webPromoList: WebPromoDataList | undefined;
  webBanner: WebPromoData | undefined;
  private readonly refreshes = new RequestSequence();
  private carouselStartTime = 0;
  private isSubscribedToOffers = false;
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
    this.subscribeToOffers();
    const { isLatest } = this.refreshes.begin();
    yield new HomeState({ isFetching: true });
    let hasNetworkFailure = false;
    const failureOptions = (isReported: boolean): ContentOptions => ({
      onFailure(failure) {
        hasNetworkFailure = true;
        if (isReported) failure.report();
      },
    });
    const request = { event, bloc: this, options: failureOptions(!event.isSilent) };
    // Load the group deal separately, so that the tab doesn't wait for it: if there is none, the response can take
    // seconds.
    const updates = merge([this.loadTab(request, failureOptions), this.loadGroupDeal(request)]);
    let isLoaded = false;
    const state = () => {
      if (!isLoaded) return new HomeState({ isFetching: true });
      const { hasNetworkFailure: hasNoSamples = false } =
        FreeBottleBloc.instance().currentState ?? {};
      return new HomeState({ isLoaded, hasNetworkFailure: hasNetworkFailure || hasNoSamples });
    };
    for await (const { beginsCarousel, changesCarousel, completesTab, ...content } of updates) {
      if (!isLatest()) return;
      Object.assign(this, content);
      if (beginsCarousel) this.beginCarousel();
      else if (changesCarousel) this.changeCarousel();
      isLoaded ||= completesTab ?? false;
      yield state();
    }
  }

  /**
   * Loads everything that the home tab waits for. To add content, write a generator function such as `loadWebBanner`,
   * and merge it here.
   */
  private async *loadTab(
    request: Refresh,
    failureOptions: (isReported: boolean) => ContentOptions,
  ): AsyncGenerator<HomeUpdate> {
    yield* merge([
      this.loadPromos(request),
      loadWebBanner(request, request.options),
      // Don't report a failure of the rules: the tab works without them.
      loadRules(request, this.rules, failureOptions(false)),
    ]);
    yield { completesTab: true };
  }

  /**
   * Loads the promotions of the carousel, except for the group deal. The carousel appears when all of them have loaded,
   * or after the time limit. Promotions that load later are then added.
   */
  private async *loadPromos(request: Refresh): AsyncGenerator<HomeUpdate> {
    let isFirst = true;
    const sources = merge<HomeUpdate>([
      loadNextCases(request, request.options),
      loadFreeBottles(request.event.isSilent),
      loadWebPromotions(request, request.options),
    ]);
    for await (const updates of bufferInitial(sources, carouselTimeLimit)) {
      yield { ...Object.assign({}, ...updates), beginsCarousel: isFirst, changesCarousel: true };
      isFirst = false;
    }
  }

  private async *loadGroupDeal(request: Refresh): AsyncGenerator<HomeUpdate> {
    // At launch, wait until the first pictures are shown, since importing the code for the group deal would delay them.
    if (this.carouselStartTime === 0) await pagePictures.waitUntilShown();
    const { loadGroupDeal } = await import('./home/load_group_deal');
    yield* loadGroupDeal(request, request.options);
  }

  private beginCarousel(): void {
    this.promos = this.entries();
    this.carouselStartTime = Date.now();
  }

  /** Updates the carousel. Pages that the customer may have seen keep their positions. */
  private changeCarousel(): void {
    if (!this.promos) return;
    const isNew = isWithinLast(carouselDelay, this.carouselStartTime);
    this.promos = keepPositions(isNew ? this.promos.slice(0, 1) : this.promos, this.entries());
  }

  /** Returns the pages in this order: next cases, free samples, the group deal, the editors' promotions. */
  private entries(): PromoEntry[] {
    const { groupDeal, webPromoList } = this;
    return [
      ...this.nextCases,
      ...findOpenOffers().map((item) => ({ kind: HomePromo.freeBottle, item }) as const),
      ...(groupDeal ? [{ kind: HomePromo.marketplace, item: groupDeal } as const] : []),
      ...(webPromoList?.promos ?? []).map((item) => ({ kind: HomePromo.web, item }) as const),
    ];
  }

  private subscribeToOffers(): void {
    if (this.isSubscribedToOffers) return;
    this.isSubscribedToOffers = true;
    const bloc = FreeBottleBloc.instance();
    bloc.state.subscribe(() => {
      if (bloc.freeBottleReply === this.shownOffers) return;
      this.shownOffers = bloc.freeBottleReply;
      this.emitEvent(new HomeEventSetFreeBottle());
    });
  }
}

export const homeBlocProvider = singletonProvider(HomeBloc.instance);
