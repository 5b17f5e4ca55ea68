import { SubscriptionCode } from '../model/subscription/subscription_code';
import { FirstCaseService } from '../services/first_case_service';
import { SubscriptionService } from '../services/subscription_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { WineCellaroEvent } from './events/bloc_wine_cellaro_event';
import { WineCellaroState } from './states/bloc_wine_cellaro_state';
import { Answers } from './pieces/answers';

/** The case that somebody who joins Wine Cellaro could have at once. */
export class WineCellaroBloc extends BlocEventStateBase<WineCellaroEvent, WineCellaroState> {
  private readonly runs = new Answers();

  protected async *eventHandler(event: WineCellaroEvent): AsyncGenerator<WineCellaroState> {
    const { isLatest } = this.runs.begin();
    yield new WineCellaroState({ isFetching: true });
    const ready = await this.build(event, isLatest);
    if (isLatest()) yield ready ?? new WineCellaroState({ hasFailure: true });
  }

  override dispose(): void {
    this.runs.begin();
    super.dispose();
  }

  /** The shop prices only the case that it has built last, so a run that nobody waits for ends early. */
  private async build(
    event: WineCellaroEvent,
    isWanted: () => boolean,
  ): Promise<WineCellaroState | undefined> {
    const { caseSize, caseSplit, pricePoint } = event;
    const caller = { event, bloc: this };
    const service = FirstCaseService.instance();
    const { WineCellaro } = SubscriptionCode;
    const offer = SubscriptionService.instance().fetchSubscriptionByCode(WineCellaro, caller);

    const productId = await service.fetchWineCellaroFirstCaseProductId(caseSize, caller);
    if (productId === undefined || !isWanted()) return undefined;
    const wish = { caseSize, pricePoint, productId, ...(caseSplit && { caseSplit }) };
    const firstCase = await service.fetchFirstCase(wish, caller);
    if (!firstCase || !isWanted()) return undefined;
    firstCase.id = productId;
    const tempCart = await service.fetchTemporaryCart(productId, undefined, caller, {
      onFailure: isWanted,
    });
    const subscription = tempCart && (await offer);
    return subscription && new WineCellaroState({ subscription, tempCart, firstCase });
  }
}
