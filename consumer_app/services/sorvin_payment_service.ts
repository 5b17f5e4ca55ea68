import type { Caller } from '../blocs/bloc_event_state_base';
import { SorvinDetails } from '../model/account/sorvin_details';
import type { PaymentChange } from '../model/account/sorvin_details';
import type { HttpResponse } from '../shared/http_client';
import { path } from '../shared/url';
import { AuthService } from './auth_service';
import { callBackEnd, silent } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import { envelopeCode } from './http/envelope_code';
import type { ReportOptions } from './http/result';
import { RuleService } from './rule_service';

const optionsPage = 'content/sorvin/sorvin-payment-60.html';

/**
 * True if a 404 shows that the customer isn't a member. A proxy's 404 doesn't show that, so check the membership that
 * is stored on the device.
 */
const isNoMember = (response: HttpResponse): boolean =>
  envelopeCode(response) === 404 || !AuthService.instance().customer?.sorvin;

/** Loads and changes the monthly payments of members. The back end calls the membership Sorvin. */
export class SorvinPaymentService {
  private static readonly shared = new SorvinPaymentService();

  static instance(): SorvinPaymentService {
    return this.shared;
  }

  /** Returns `SorvinDetails.none` for customers who aren't members. */
  fetchSorvinDetails(
    caller: Caller,
    options: ReportOptions = {},
  ): Promise<SorvinDetails | undefined> {
    return callBackEnd(caller, 'get', path`account/sorvin/details`, {
      ...options,
      codes: { 404: (response) => (isNoMember(response) ? SorvinDetails.none : undefined) },
      read: (data) => SorvinDetails.fromJson(data),
    });
  }

  /**
   * Returns the monthly payments to choose from, in the editors' order. On the content page, each amount is the
   * `contentPath` of an object.
   */
  async fetchMonthlyPaymentOptions(caller: Caller): Promise<number[] | undefined> {
    const content = await RuleService.instance().fetchContentResponse(optionsPage, caller);
    const amounts = content?.objects
      ?.flatMap((each) => each ?? [])
      .sort((one, other) => (one.priority ?? 0) - (other.priority ?? 0))
      .map(({ contentPath }) => Number(contentPath?.trim() || NaN))
      .filter((amount) => Number.isFinite(amount));
    return amounts && [...new Set(amounts)];
  }

  /** Changes the monthly payment or the day of its collection, from next month on. */
  updatePayment(
    { collectionDay, paymentAmount }: PaymentChange,
    caller: Caller,
    options: Pick<ChangeOptions, 'isApplied'>,
  ): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`account/sorvin/payments.json`, {
      ...options,
      query: {
        ...(collectionDay !== undefined && { collectionDay }),
        ...(paymentAmount !== undefined && { paymentAmount: paymentAmount.toFixed(2) }),
      },
    });
  }

  /** Raises the monthly payment to `amount`, from next month on. */
  increasePayment(amount: number, caller: Caller): Promise<ChangeOutcome> {
    const increasePath = path`account/sorvin/payments/increase.json`;
    return changeAtBackEnd(caller, 'post', increasePath, {
      query: { paymentAmount: amount.toFixed(2) },
      isApplied: async () => {
        const details = await this.fetchSorvinDetails(caller, silent);
        return details && details.paymentAmount === amount;
      },
    });
  }
}
