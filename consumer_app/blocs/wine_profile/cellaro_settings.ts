import { Address } from '../../model/checkout/address';
import type { Subscription } from '../../model/subscription/subscription';
import { SubscriptionCode } from '../../model/subscription/subscription_code';
import type { FlatProfile } from '../../model/wine_profile/flat_profile';
import { AddressService } from '../../services/address_service';
import { SubscriptionService } from '../../services/subscription_service';
import type { EventReceiver } from '../bloc_event_state_base';
import { EventState } from '../event_state';
import type { WineProfileEventFetchWineCellaroSettings } from '../events/bloc_wine_profile_event';
import type { WineProfileChanges } from '../states/bloc_wine_profile_state';

const { active, failure, success } = EventState;

/** The bloc of the quiz. `CellaroSettings` derives the subscription's settings from the answers in `flatProfile`. */
interface QuizOwner extends EventReceiver {
  readonly flatProfile: FlatProfile | undefined;
}

/** Suggests settings for a Wine Cellaro subscription, such as the size and the frequency of its cases. */
export class CellaroSettings {
  private subscription: Subscription | undefined;
  private address: Address | undefined;

  constructor(private readonly bloc: QuizOwner) {}

  async *fetch(
    event: WineProfileEventFetchWineCellaroSettings,
  ): AsyncGenerator<WineProfileChanges> {
    yield { fetchWineCellaroSettings: active };
    const caller = { event, bloc: this.bloc };
    const [addresses, subscription] = await Promise.all([
      AddressService.instance().fetchAddresses(true, caller),
      SubscriptionService.instance().fetchSubscriptionByCode(SubscriptionCode.WineCellaro, caller),
    ]);
    const address = Address.forSubscription(addresses ?? []);
    const hasNowhereToSend = !addresses || (addresses.length > 0 && !address);
    if (!subscription || hasNowhereToSend) {
      yield { fetchWineCellaroSettings: failure };
      return;
    }
    this.subscription = subscription;
    this.address = address;
    this.suggest();
    yield { subscription, suggestedAddress: address, fetchWineCellaroSettings: success };
  }

  suggest(): void {
    const { address, subscription } = this;
    this.bloc.flatProfile?.buildSuggestedSettings({ subscription, address });
  }
}
