import type { CreditCard } from '../../model/cards/credit_card';
import type { Address } from '../../model/checkout/address';
import type { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import type { Subscription } from '../../model/subscription/subscription';
import { AddressService } from '../../services/address_service';
import { CardService } from '../../services/card_service';
import { FirstCaseService } from '../../services/first_case_service';
import { SubscriptionService } from '../../services/subscription_service';
import type { EventReceiver } from '../bloc_event_state_base';
import type {
  SubscriptionEventFetchSignupDetails,
  SubscriptionEventUpdateTempCart,
} from '../events/bloc_subscription_event';
import { SubscriptionState } from '../states/bloc_subscription_state';
import { RequestSequence } from '../pieces/request_sequence';
import { reportIf } from '../../services/http/result';

type States = AsyncGenerator<SubscriptionState>;

const failedState = () => new SubscriptionState({ hasNetworkFailure: true });

/**
 * Loads the options of a sign-up: the offer, the customer's addresses and cards, and prices. Keeps the previous offer
 * and lists while reloading.
 */
export class SignupDetails {
  subscription: Subscription | undefined;
  addresses: readonly Address[] | undefined;
  cards: readonly CreditCard[] | undefined;
  /** True if part of the latest load has failed. */
  isIncomplete = false;
  /** The price of the first case, by the id of its delivery address. `undefined` if it failed to load. */
  readonly prices = new Map<number, WineCellaroCart | undefined>();

  private readonly addressRequests = new RequestSequence();
  private readonly cardRequests = new RequestSequence();
  private readonly priceRequests = new Map<number, RequestSequence>();

  constructor(private readonly bloc: EventReceiver) {}

  async *fetch(event: SubscriptionEventFetchSignupDetails): States {
    const { code, fetchAddresses, fetchCards } = event;
    const caller = { event, bloc: this.bloc };
    this.isIncomplete = false;
    yield new SubscriptionState({ isFetching: true, isFetchingSignupDetails: true });
    const [subscription, addresses, cards] = await Promise.all([
      SubscriptionService.instance().fetchSubscriptionByCode(code, caller),
      fetchAddresses
        ? loadLatest(this.addressRequests, AddressService.instance().fetchAddresses(true, caller))
        : undefined,
      fetchCards
        ? loadLatest(this.cardRequests, CardService.instance().fetchActiveCards(caller))
        : undefined,
    ]);
    this.subscription = subscription ?? this.subscription;
    if (addresses?.isNewest) this.addresses = addresses.list;
    if (cards?.isNewest) this.cards = cards.list;
    const isComplete = subscription && (addresses || !fetchAddresses) && (cards || !fetchCards);
    this.isIncomplete = !isComplete;
    yield isComplete ? new SubscriptionState({ subscription }) : failedState();
  }

  async *fetchPrice(event: SubscriptionEventUpdateTempCart): States {
    const { addressId, tempCart } = event;
    const requests = this.priceRequests.get(addressId) ?? new RequestSequence();
    this.priceRequests.set(addressId, requests);
    const { isLatest } = requests.begin();
    // True if no newer request for this price has begun, and no older one has loaded it. Only then report a failure.
    // Selecting an address again sends another request for its price.
    const isStillMissing = () => isLatest() && !this.prices.get(addressId);
    this.prices.delete(addressId);
    yield new SubscriptionState({ isFetchingSignupDetails: true });
    const price = await FirstCaseService.instance().fetchTemporaryCart(
      tempCart?.presentItems[0]?.productId,
      addressId,
      { event, bloc: this.bloc },
      { onFailure: reportIf(isStillMissing) },
    );
    if (!price && !isStillMissing()) return;
    this.prices.set(addressId, price);
    yield price ? new SubscriptionState() : failedState();
  }
}

/** Returns the loaded list. `isNewest` is false if a newer request has finished first. */
async function loadLatest<T>(requests: RequestSequence, request: Promise<T[] | undefined>) {
  const current = requests.begin();
  const list = await request;
  return list && { list, isNewest: current.accept() };
}
