import type { ReportUserReason } from '../model/report_user/report_user_reason';
import { PeopleService } from '../services/people_service';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import { Loadable } from './pieces/loadable';

export class ReportUserReasonsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class ReportUserReasonsBloc extends BlocEventStateBase<
  ReportUserReasonsEventFetch,
  FieldsChanged
> {
  readonly reportUserReasons = new Loadable<readonly ReportUserReason[]>();

  protected eventHandler(event: ReportUserReasonsEventFetch) {
    return this.reportUserReasons.load(
      () => PeopleService.instance().fetchReportReasons({ event, bloc: this }),
      () => new FieldsChanged(),
    );
  }
}
