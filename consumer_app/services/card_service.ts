import type { Caller } from '../blocs/bloc_event_state_base';
import type { CreditCard } from '../model/cards/credit_card';
import { MyCardsResponse } from '../model/my_cards_response';
import { path } from '../shared/url';
import { definedItems } from '../shared/defined_items';
import { callBackEnd, silent } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';
import type { ReportOptions } from './http/result';

export class CardService {
  private static readonly shared = new CardService();

  static instance(): CardService {
    return this.shared;
  }

  fetchActiveCards(caller: Caller, options: ReportOptions = {}): Promise<CreditCard[] | undefined> {
    return callBackEnd(caller, 'get', path`customer/activeCards`, {
      allowReauthCancel: 'resend',
      ...options,
      read: (data) => definedItems(MyCardsResponse.fromJson(data).cards),
    });
  }

  /** Also returns `done` if the card had already been removed. */
  removeCard({ id }: CreditCard, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`customer/remove_card`, {
      query: { creditcardId: id },
      allowRetry: false,
      refusesDuplicates: true,
      isApplied: async () => {
        const cards = await this.fetchActiveCards(caller, silent);
        return cards?.every((card) => card.id !== id);
      },
    });
  }

  setDefaultCard({ id }: CreditCard, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`v1/customer/set_default_credit`, {
      query: { creditcardId: id },
      isApplied: async () => {
        const cards = await this.fetchActiveCards(caller, silent);
        return cards?.some((card) => card.id === id && card.defaultCard);
      },
    });
  }
}
