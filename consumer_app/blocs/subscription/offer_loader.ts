import type { GetSubscriptionResponse } from '../../model/subscription/get_subscription_response';
import { SubscriptionService } from '../../services/subscription_service';
import type { EventReceiver } from '../bloc_event_state_base';
import type { SubscriptionEventGetSubscription } from '../events/bloc_subscription_event';
import { SubscriptionState } from '../states/bloc_subscription_state';
import { RequestSequence } from '../pieces/request_sequence';

type States = AsyncGenerator<SubscriptionState>;

const failedState = () => new SubscriptionState({ hasNetworkFailure: true });

/** Loads the terms on which the customer could subscribe to a product. */
export class OfferLoader {
  response: GetSubscriptionResponse | undefined;
  private readonly termsRequests = new RequestSequence();

  constructor(private readonly bloc: EventReceiver) {}

  async *fetchTerms(event: SubscriptionEventGetSubscription): States {
    const { bloc } = this;
    const { id, mobileSubscriptionProducts } = event.product;
    const { isLatest } = this.termsRequests.begin();
    this.response = undefined;
    yield new SubscriptionState({ isFetching: true, isFetchingSubscription: true });
    const [offer] = mobileSubscriptionProducts ?? [];
    const response =
      offer &&
      (await SubscriptionService.instance().fetchSubscriptionById(
        offer.productIdentifier,
        id,
        offer.subscriptionId,
        { event, bloc },
        { allowReauthCancel: 'resend' },
      ));
    if (!isLatest()) return;
    this.response = response;
    yield response ? new SubscriptionState({ isLoaded: true }) : failedState();
  }
}
