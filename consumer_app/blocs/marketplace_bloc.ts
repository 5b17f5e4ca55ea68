import type { MarketplaceResponse } from '../model/marketplace/marketplace_response';
import { silentWithTimeout } from '../services/http/back_end_call';
import { MarketplaceService } from '../services/marketplace_service';
import { readModifyWrite } from '../services/http/read_modify_write';
import { pendingChanges } from '../services/pending_changes';
import type { PendingChange } from '../services/pending_changes';
import { pollUntil, timeLeftOf } from '../shared/poll_until';
import { singleton } from '../shared/singletons';
import { InFlight } from '../shared/in_flight';
import { RequestSequence } from './pieces/request_sequence';
import { IdempotentChanges } from './pieces/idempotent_changes';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import { MarketplaceEventBid, MarketplaceEventFetch } from './events/bloc_marketplace_event';
import type { MarketplaceEvent } from './events/bloc_marketplace_event';
import { MarketplaceState } from './states/bloc_marketplace_state';

/** The back end can still accept a bid this long after it was sent, in milliseconds. */
const maxBidTime = 30_000;

/** The deal after the bid, or `undefined` if the result of the bid is unknown. */
type DealAfterBid = MarketplaceResponse | undefined;

const customersBids = singleton('customer', () => ({
  /** The bids in flight, by the deal's id. A reopened page must not offer a second bid while one is in flight. */
  inFlight: new InFlight<number, DealAfterBid>(),
  idempotentChanges: new IdempotentChanges<{ bidCount: number }>(),
}));

const bidKey = (pitchId: number) => `bid_${pitchId}`;

/** Loads a group deal, and places the customer's bids on it. */
export class MarketplaceBloc extends BlocEventStateBase<MarketplaceEvent, MarketplaceState> {
  private deal: MarketplaceResponse | undefined;
  private isBidding = false;
  private isBidResultUnknown = false;
  private readonly loads = new RequestSequence();

  /** The id of the deal that was loaded last. */
  get pitchId(): number | undefined {
    return this.deal?.pitch?.id;
  }

  protected override readonly outlivesPage = (event: MarketplaceEvent): boolean =>
    event instanceof MarketplaceEventBid;

  protected async *eventHandler(event: MarketplaceEvent): AsyncGenerator<MarketplaceState> {
    if (event instanceof MarketplaceEventBid) yield* this.bid(event);
    else yield* this.load(event);
  }

  protected override failureState(): MarketplaceState {
    return this.createState({ hasNetworkFailure: true });
  }

  private async *load(event: Exclude<MarketplaceEvent, MarketplaceEventBid>) {
    const { isLatest } = this.loads.begin();
    const loading = this.fetch(event);
    yield this.createState();
    const response = await loading;
    if (!isLatest()) return;
    if (response) this.isBidResultUnknown = false;
    if (response?.pitch) this.storeDeal(response);
    else if (response) this.deal = undefined;
    const { id = NaN } = response?.pitch ?? {};
    const bids = customersBids().inFlight;
    const pending = bids.find(id) ? undefined : await pendingChanges.find(bidKey(id));
    if (!isLatest()) return;
    const caller = { event, bloc: this };
    const bid =
      bids.find(id) ?? (pending && bids.share(id, () => this.pollForBid(id, pending, caller)));
    if (bid && !this.isBidding) yield* this.awaitBid(bid);
    else
      yield this.createState({
        hasNoDeal: response && !response.pitch,
        hasNetworkFailure: !response,
      });
  }

  private async fetch(event: Exclude<MarketplaceEvent, MarketplaceEventBid>) {
    const caller = { event, bloc: this };
    const service = MarketplaceService.instance();
    if (event instanceof MarketplaceEventFetch) {
      return service.fetchMarketplace(
        event.pitchId,
        caller,
        event.isSilent ? silentWithTimeout : {},
      );
    }
    const latest = await service.fetchLatestMarketplace(caller);
    if (latest?.pitch) await service.findSellingPoints(latest.pitch, caller);
    return latest;
  }

  /** Places a bid, which costs money. The customer can bid again only once the result of this bid is known. */
  private async *bid(event: MarketplaceEventBid) {
    const { id } = event.pitch;
    if (this.isBidding || id === undefined) return;
    const place = () => this.placeBid(id, { event, bloc: this });
    yield* this.awaitBid(customersBids().inFlight.share(id, place));
  }

  private async *awaitBid(bid: Promise<DealAfterBid>) {
    this.isBidding = true;
    yield this.createState();
    let deal: MarketplaceResponse | undefined;
    try {
      deal = await bid;
    } finally {
      this.isBidding = false;
      this.isBidResultUnknown = !deal;
      // If the result of the bid is unknown, treat the responses to all loads in flight as stale: they may not include
      // the bid.
      if (!deal) this.loads.invalidate();
    }
    if (deal) this.storeDeal(deal);
    yield this.createState({ hasNetworkFailure: !deal });
  }

  private async placeBid(pitchId: number, caller: Caller): Promise<DealAfterBid> {
    const service = MarketplaceService.instance();
    const before = { bidCount: this.deal?.bidCount ?? 0 };
    let isDealLoaded = false;
    const outcome = await customersBids().idempotentChanges.apply({
      // Include the number of the customer's bids, which grows with each accepted one. A further bid then has a new
      // key, and isn't mistaken for a retry.
      idempotencyKey: `${bidKey(pitchId)} after ${before.bidCount}`,
      caller,
      before,
      send: (changeOptions) =>
        // First load the customer's current number of bids, which may include bids on the website. If the number is
        // higher after this bid, the bid was accepted.
        readModifyWrite(
          (options) => service.fetchMarketplace(pitchId, caller, options),
          async (latest) => {
            this.storeDeal(latest);
            before.bidCount = latest.bidCount ?? 0;
            await pendingChanges.store(bidKey(pitchId), before.bidCount);
            return service.bid(pitchId, caller, {
              ...changeOptions,
              maxProcessingTime: maxBidTime,
            });
          },
        ),
      isApplied: async ({ bidCount }) => {
        const response = await service.fetchMarketplace(pitchId, caller, silentWithTimeout);
        isDealLoaded = response !== undefined;
        if (response) this.storeDeal(response);
        return response && (response.bidCount ?? 0) > bidCount;
      },
    });
    if (outcome === 'lost' && !isDealLoaded) return undefined;
    void pendingChanges.forget(bidKey(pitchId), caller);
    if (outcome === 'done' && this.deal) {
      this.deal.bidCount = Math.max(this.deal.bidCount ?? 0, before.bidCount + 1);
    }
    return this.deal;
  }

  /** Polls for an earlier bid whose result is still unknown, such as after a lost response or a relaunch. */
  private async pollForBid(
    pitchId: number,
    { before = 0, sentAt = 0 }: PendingChange,
    caller: Caller,
  ): Promise<DealAfterBid> {
    const service = MarketplaceService.instance();
    const deal = await pollUntil(timeLeftOf(maxBidTime, sentAt), async (isLast) => {
      const response = await service.fetchMarketplace(pitchId, caller, silentWithTimeout);
      return isLast || (response?.bidCount ?? 0) > before ? response : undefined;
    });
    if (deal) void pendingChanges.forget(bidKey(pitchId), caller);
    return deal;
  }

  /**
   * Stores a loaded deal, unless the response is stale. If the same deal is already stored, keeps the editors' selling
   * points, which reloads don't contain, and the higher number of the customer's bids.
   */
  private storeDeal(response: MarketplaceResponse): void {
    const { deal } = this;
    if (!deal?.pitch || !response.pitch || deal.pitch.id !== response.pitch.id) {
      this.deal = response;
      return;
    }
    const bidCount = Math.max(deal.bidCount ?? 0, response.bidCount ?? 0);
    response.pitch.sellingPoints = deal.pitch.sellingPoints;
    this.deal = response.pitch.isOlderThan(deal.pitch) ? deal : response;
    this.deal.bidCount = bidCount;
  }

  private createState(flags: Partial<MarketplaceState> = {}): MarketplaceState {
    const { isBidding } = this;
    if (!this.deal || this.isBidResultUnknown) return new MarketplaceState({ isBidding, ...flags });
    const { bidCount = 0, pitch, pitchProgress } = this.deal;
    return new MarketplaceState({
      hasBid: bidCount > 0,
      isBidding,
      pitch,
      pitchProgress,
      ...flags,
    });
  }
}
