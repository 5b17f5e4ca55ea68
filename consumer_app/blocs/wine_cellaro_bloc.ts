import type { FirstCaseChoice } from '../model/subscription/signup_choice';
import type { Subscription } from '../model/subscription/subscription';
import { SubscriptionCode } from '../model/subscription/subscription_code';
import { FirstCaseService } from '../services/first_case_service';
import { SubscriptionService } from '../services/subscription_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import type { WineCellaroEvent } from './events/bloc_wine_cellaro_event';
import { Loadable } from './pieces/loadable';
import { reportIf } from '../services/http/result';

interface FirstCase extends FirstCaseChoice {
  readonly subscription: Subscription;
}

/** Loads a first case, and its price, for customers who are joining Wine Cellaro, a wine subscription. */
export class WineCellaroBloc extends BlocEventStateBase<WineCellaroEvent, FieldsChanged> {
  /**
   * The first case for the customer's latest choices. Each request creates a new `Loadable`, so that responses to
   * earlier requests are ignored.
   */
  offer = new Loadable<FirstCase>();

  protected eventHandler(event: WineCellaroEvent) {
    const offer = (this.offer = new Loadable());
    const isWanted = () => offer === this.offer && !this.isDisposed;
    return offer.load(
      () => this.loadFirstCase(event, isWanted),
      () => new FieldsChanged(),
    );
  }

  /**
   * Requests a first case, then its price. Stops if the page was closed, or if another case was requested: the back end
   * only returns the price of the latest case.
   */
  private async loadFirstCase(
    event: WineCellaroEvent,
    isWanted: () => boolean,
  ): Promise<FirstCase | undefined> {
    const { caseSize, caseSplit, pricePoint } = event;
    const caller = { event, bloc: this };
    const service = FirstCaseService.instance();
    const { WineCellaro } = SubscriptionCode;
    const offerRequest = SubscriptionService.instance().fetchSubscriptionByCode(
      WineCellaro,
      caller,
    );

    const productId = await service.fetchWineCellaroFirstCaseProductId(caseSize, caller);
    if (productId === undefined || !isWanted()) return undefined;
    const request = { caseSize, pricePoint, productId, ...(caseSplit && { caseSplit }) };
    const firstCase = await service.fetchFirstCase(request, caller);
    if (!firstCase || !isWanted()) return undefined;
    firstCase.id = productId;
    const tempCart = await service.fetchTemporaryCart(productId, undefined, caller, {
      onFailure: reportIf(isWanted),
    });
    const subscription = tempCart && (await offerRequest);
    return subscription && { subscription, tempCart, firstCase };
  }
}
