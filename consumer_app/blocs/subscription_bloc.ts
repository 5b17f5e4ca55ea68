import type { CreditCard } from '../model/cards/credit_card';
import type { Address } from '../model/checkout/address';
import type { Product } from '../model/product/product';
import type { CustomerSubscription } from '../model/subscription/customer_subscription';
import type { GetSubscriptionResponse } from '../model/subscription/get_subscription_response';
import type { SubscriptionSwapOptions } from '../model/subscription/subscription_swap_options';
import type { SubscriptionWinesResponse } from '../model/subscription/subscription_wines_response';
import type { SubscriptionsResponse } from '../model/subscription/subscriptions_response';
import type { WinePlanModel } from '../model/wine_plan/wine_plan_model';
import { SubscriptionService } from '../services/subscription_service';
import { followUp } from '../shared/event_origin';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  SubscriptionEventCheckSignup,
  SubscriptionEventPostSubscription,
} from './events/bloc_signup_event';
import {
  SubscriptionEventFetch,
  SubscriptionEventFetchFirstWithCode,
  SubscriptionEventFetchSignupDetails,
  SubscriptionEventFetchSwapBottles,
  SubscriptionEventFetchWines,
  SubscriptionEventGetSubscription,
  SubscriptionEventUpdateTempCart,
} from './events/bloc_subscription_event';
import type { SubscriptionEvent } from './events/bloc_subscription_event';
import { Loadable } from './pieces/loadable';
import { SubscriptionState } from './states/bloc_subscription_state';
import { ListLoader } from './subscription/list_loader';
import { NextCaseLoader } from './subscription/next_case_loader';
import { OfferLoader } from './subscription/offer_loader';
import { SignupDetails } from './subscription/signup_details';
import { Signups } from './subscription/signups';
import { SubscriptionChanges } from './subscription/subscription_changes';
import type { TransferredSubscriptions } from './subscription/subscription_store';
import { SubscriptionStore, withId } from './subscription/subscription_store';

/**
 * Loads and changes the customer's subscriptions. All views except sign-ups share this bloc, so a view also receives
 * the states that other views have caused. Read the data from the bloc's fields, not from a state.
 */
export class SubscriptionBloc extends BlocEventStateBase<SubscriptionEvent, SubscriptionState> {
  static readonly instance = singleton('customer', () => new SubscriptionBloc());

  /**
   * The wines that customers can swap into the next case of a subscription. Loaded by
   * `SubscriptionEventFetchSwapBottles`.
   */
  swapOptions = new Loadable<SubscriptionSwapOptions>();
  readonly signupDetails = new SignupDetails(this);

  readonly store = new SubscriptionStore();
  readonly signups = new Signups(this, this.store, (signup) =>
    SubscriptionBloc.instance().emitEvent(followUp(new SubscriptionEventFetch(true), signup)),
  );
  private readonly list = new ListLoader(this, this.store);
  private readonly nextCases = new NextCaseLoader(this, this.store);
  private readonly offers = new OfferLoader(this);
  /** Sends the customer's changes to their subscriptions. `progressOf` returns the progress of a change. */
  readonly changes = new SubscriptionChanges(this, this.store);

  readonly subscriptionWinesCache = this.store.subscriptionWinesCache;
  readonly subscriptionsByCode = this.nextCases.subscriptionsByCode;

  get subscriptionsResponse(): SubscriptionsResponse | undefined {
    return this.store.subscriptionsResponse;
  }

  get hasListFailed(): boolean {
    return this.list.hasFailed;
  }

  get winePlanModel(): WinePlanModel | undefined {
    return this.list.winePlanModel;
  }

  get getSubscriptionResponse(): GetSubscriptionResponse | undefined {
    return this.offers.response;
  }

  protected async *eventHandler(event: SubscriptionEvent): AsyncGenerator<SubscriptionState> {
    if (event instanceof SubscriptionEventFetch) yield* this.list.fetch(event);
    else if (event instanceof SubscriptionEventFetchWines) yield* this.nextCases.fetch(event);
    else if (event instanceof SubscriptionEventFetchFirstWithCode) {
      yield* this.nextCases.fetchFirstWithCode(event);
    } else if (event instanceof SubscriptionEventGetSubscription) {
      yield* this.offers.fetchTerms(event);
    } else if (event instanceof SubscriptionEventFetchSignupDetails) {
      this.signups.clearFailure();
      yield* this.signupDetails.fetch(event);
    } else if (event instanceof SubscriptionEventUpdateTempCart) {
      yield* this.signupDetails.fetchPrice(event);
    } else if (event instanceof SubscriptionEventPostSubscription) yield* this.signups.post(event);
    else if (event instanceof SubscriptionEventCheckSignup) yield* this.signups.check(event);
    else if (event instanceof SubscriptionEventFetchSwapBottles) yield* this.fetchSwaps(event);
    else yield* this.changes.apply(event);
  }

  protected override failureState(event: SubscriptionEvent): SubscriptionState {
    if (event instanceof SubscriptionEventFetch) this.list.markFailed();
    if (event instanceof SubscriptionEventFetchSignupDetails)
      this.signupDetails.isIncomplete = true;
    return new SubscriptionState({ hasNetworkFailure: true });
  }

  private fetchSwaps(event: SubscriptionEventFetchSwapBottles): AsyncGenerator<SubscriptionState> {
    const { customerSubscription, free } = event;
    const caller = { event, bloc: this };
    // Drop the previous options: after a swap, they still include the wine that is now in the case.
    this.swapOptions = new Loadable();
    return this.swapOptions.load(
      () => SubscriptionService.instance().fetchSwapOptions(customerSubscription, free, caller),
      () => new SubscriptionState(),
    );
  }

  /** Updates the customer's wine plan after a change. Pass `undefined` after a cancellation, to remove the plan. */
  updateWinePlan(values: Partial<WinePlanModel> | undefined): void {
    this.list.updatePlan(values);
  }

  applyTransfer(transfer: TransferredSubscriptions): void {
    this.store.applyTransfer(transfer);
  }

  subscriptionWithId(id: number | undefined): CustomerSubscription | undefined {
    return this.store.subscriptionWithId(id);
  }

  getSubscriptionShippingAddress({ shipAddressId }: CustomerSubscription): Address | undefined {
    return withId(this.subscriptionsResponse?.allAddresses, shipAddressId);
  }

  getSubscriptionBillingAddress(subscription?: CustomerSubscription): Address | undefined {
    return withId(this.subscriptionsResponse?.allAddresses, subscription?.billAddressId);
  }

  getSubscriptionPaymentMethod({ creditCardId }: CustomerSubscription): CreditCard | undefined {
    return withId(this.subscriptionsResponse?.creditCards, creditCardId);
  }

  getNextCaseShippingAddress({ batchMembership }: SubscriptionWinesResponse): Address | undefined {
    return withId(this.subscriptionsResponse?.allAddresses, batchMembership?.shippingAddressId);
  }

  getNextCaseBillingAddress({ batchMembership }: SubscriptionWinesResponse): Address | undefined {
    return withId(this.subscriptionsResponse?.allAddresses, batchMembership?.billingAddressId);
  }

  getNextCasePaymentMethod({ batchMembership }: SubscriptionWinesResponse): CreditCard | undefined {
    return withId(this.subscriptionsResponse?.creditCards, batchMembership?.creditCardId);
  }

  getNextCasePaymentMethodDescription(wines: SubscriptionWinesResponse): string | undefined {
    return this.getNextCasePaymentMethod(wines)?.formattedDescription;
  }

  /** Returns the product itself, followed by the wines in stock that can replace it. */
  buildSwapOptions(product: Product): Product[] {
    const others = this.swapOptions.value?.batchSwapProducts ?? [];
    return [
      product,
      ...others.flatMap((each) => ((each.availableStock ?? 0) < 1 ? [] : (each.product ?? []))),
    ];
  }
}

export const subscriptionBlocProvider = singletonProvider(SubscriptionBloc.instance);
