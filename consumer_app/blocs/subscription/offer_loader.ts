import { AddressService } from '../../services/address_service';
import { CardService } from '../../services/card_service';
import { SubscriptionService } from '../../services/subscription_service';
import type {
  SubscriptionEventFetchSignupDetails,
  SubscriptionEventGetSubscription,
} from '../events/bloc_subscription_event';
import { SubscriptionState } from '../states/bloc_subscription_state';
import type { SubscriptionBloc } from '../subscription_bloc';
import { Answers } from './answers';

type States = AsyncGenerator<SubscriptionState>;

const failed = () => new SubscriptionState({ hasNetworkFailure: true });

/** Loads what the customer could subscribe to, and on which terms. */
export class OfferLoader {
  private readonly terms = new Answers();

  constructor(private readonly bloc: SubscriptionBloc) {}

  async *fetchTerms(event: SubscriptionEventGetSubscription): States {
    const { bloc } = this;
    const { id, mobileSubscriptionProducts } = event.product;
    const { isLatest } = this.terms.begin();
    bloc.getSubscriptionResponse = undefined;
    yield new SubscriptionState({ isFetching: true, isFetchingSubscription: true });
    const [offer] = mobileSubscriptionProducts ?? [];
    const response =
      offer &&
      (await SubscriptionService.instance().fetchSubscriptionById(
        offer.productIdentifier,
        id,
        offer.subscriptionId,
        { event, bloc },
      ));
    if (!isLatest()) return;
    bloc.getSubscriptionResponse = response;
    yield response ? new SubscriptionState({ isLoaded: true }) : failed();
  }

  async *fetchSignupDetails(event: SubscriptionEventFetchSignupDetails): States {
    const { code, fetchAddresses, fetchCards } = event;
    const caller = { event, bloc: this.bloc };
    yield new SubscriptionState({ isFetching: true, isFetchingSignupDetails: true });
    const [subscription, addresses, cards] = await Promise.all([
      SubscriptionService.instance().fetchSubscriptionByCode(code, caller),
      fetchAddresses ? AddressService.instance().fetchAddresses(true, caller) : undefined,
      fetchCards ? CardService.instance().fetchActiveCards(caller) : undefined,
    ]);
    const isComplete = subscription && (addresses || !fetchAddresses) && (cards || !fetchCards);
    yield isComplete ? new SubscriptionState({ subscription, addresses, cards }) : failed();
  }
}
