import type { Caller } from '../blocs/bloc_event_state_base';
import { PublicProfile } from '../model/public_profile';
import { ReportUserReason } from '../model/report_user/report_user_reason';
import { list, object, record } from '../shared/json_model';
import { path } from '../shared/url';
import { callBackEnd } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';
import type { ReadOptions } from './wall_service';

/** Loads public profiles of customers, and reports customers to the shop. */
export class PeopleService {
  private static readonly shared = new PeopleService();

  static instance(): PeopleService {
    return this.shared;
  }

  /** Returns `private` if the customer has hidden their profile. */
  fetchProfile(
    urlString: string,
    caller: Caller,
    options: ReadOptions = {},
  ): Promise<PublicProfile | 'private' | undefined> {
    return callBackEnd<PublicProfile | 'private'>(
      caller,
      'get',
      path`customer/${urlString}/profile`,
      {
        ...options,
        codes: { 902: () => 'private' },
        read: (data) => PublicProfile.fromJson(object(data).profile),
      },
    );
  }

  async fetchReportReasons(caller: Caller): Promise<ReportUserReason[] | undefined> {
    const reasons = await callBackEnd(caller, 'get', path`customer/report-customer-reasons`, {
      read: (data) => list(record(() => ReportUserReason))(object(data).data),
    });
    return reasons?.filter(({ active }) => active);
  }

  /**
   * Reports a customer to the shop. After a lost response, the error has no "Retry", since the app can't check whether
   * the back end has received the report.
   */
  report(urlString: string, { code }: ReportUserReason, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`customer/report-customer`, {
      query: { reportReasonCode: code, reportedCustomerUrlString: urlString },
      allowRetry: false,
    });
  }
}
