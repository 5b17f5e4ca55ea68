import type { ReportUserReason } from '../model/report_user/report_user_reason';
import { PeopleService } from '../services/people_service';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { absent, blocState } from './bloc_state';

export class ReportUserReasonsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class ReportUserReasonsState extends blocState({
  reportUserReasons: absent<ReportUserReason[]>(),
  isFetching: false,
  hasNetworkFailure: false,
}) {}

/** Loads why somebody can be reported. */
export class ReportUserReasonsBloc extends BlocEventStateBase<
  ReportUserReasonsEventFetch,
  ReportUserReasonsState
> {
  protected async *eventHandler(event: ReportUserReasonsEventFetch) {
    yield new ReportUserReasonsState({ isFetching: true });
    const reportUserReasons = await PeopleService.instance().fetchReportReasons({
      event,
      bloc: this,
    });
    yield reportUserReasons
      ? new ReportUserReasonsState({ reportUserReasons })
      : this.failureState();
  }

  protected override failureState(): ReportUserReasonsState {
    return new ReportUserReasonsState({ hasNetworkFailure: true });
  }
}
