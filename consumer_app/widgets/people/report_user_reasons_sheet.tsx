import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { PublicProfileEventFetch } from '../../blocs/events/bloc_public_profile_event';
import { ChangeBloc, ChangeEvent } from '../../blocs/pieces/change_bloc';
import { PublicProfileBloc } from '../../blocs/public_profile_bloc';
import {
  ReportUserReasonsBloc,
  ReportUserReasonsEventFetch,
} from '../../blocs/report_user_reasons_bloc';
import type { ReportUserReason } from '../../model/report_user/report_user_reason';
import { PeopleService } from '../../services/people_service';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { reportTexts as texts } from '../../strings/uk/people_texts';
import { BottomSheetActions } from '../sheet/bottom_sheet_actions';
import { useSwitcher } from '../sheet/height_adapting_animated_switcher';
import { SheetModalAppBar } from '../sheet/sheet_modal_app_bar';
import { ShimmerMenuItem } from '../shimmer/shimmer_skeletons';
import { LoadableView } from '../ui_library/page/loadable_view';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { ReportUserReportedSheet } from './report_user_reported_sheet';

/**
 * Asks the customer why they report a person. Open this page in a `HeightAdaptingAnimatedSwitcher`: after the report, a
 * page that thanks the customer replaces this one.
 */
export function ReportUserReasonsSheet({
  urlString,
  profileBloc,
}: {
  /** The `urlString` of the reported person. */
  urlString: string;
  /** The bloc with the reported person's profile, if that was already loaded. */
  profileBloc?: PublicProfileBloc;
}) {
  const bloc = useOwnedBloc(
    () => new ReportUserReasonsBloc(),
    () => new ReportUserReasonsEventFetch(),
  );
  useBlocState(bloc);
  const switcher = useSwitcher();
  const paddingHorizontal = useHorizontalPagePadding();

  // Send the report when the customer taps a reason, not in an effect: React may run effects more than once.
  const report = (reason: ReportUserReason) => {
    const reportBloc = new ChangeBloc();
    const send = () =>
      reportBloc.emitEvent(
        new ChangeEvent((caller) => PeopleService.instance().report(urlString, reason, caller)),
      );
    send();
    const reportedProfile = profileBloc ?? new PublicProfileBloc();
    if (!profileBloc) reportedProfile.emitEvent(new PublicProfileEventFetch(urlString, true));
    switcher?.pushReplacement(() => (
      <ReportUserReportedSheet
        urlString={urlString}
        reportBloc={reportBloc}
        profileBloc={reportedProfile}
        onRetry={send}
      />
    ));
  };
  return (
    <View style={styles.sheet}>
      <SheetModalAppBar title={texts.title} />
      <AppText style={{ paddingHorizontal }}>{texts.why}</AppText>
      <View style={styles.reasons}>
        <LoadableView
          data={bloc.reportUserReasons}
          skeleton={<ReasonsSkeleton />}
          onRetry={() => bloc.emitEvent(new ReportUserReasonsEventFetch())}
        >
          {(reasons) => (
            <BottomSheetActions
              eventName="report_user_reason_selected"
              trackedAs="reason"
              actions={reasons.map((reason) => ({
                title: reason.reason ?? '',
                onTap: () => report(reason),
              }))}
            />
          )}
        </LoadableView>
      </View>
    </View>
  );
}

function ReasonsSkeleton() {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <View style={{ paddingHorizontal }}>
      {[0, 1, 2].map((row) => (
        <Fragment key={row}>
          {row > 0 && <Separator />}
          <ShimmerMenuItem />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: 'white' },
  reasons: { paddingTop: 32, paddingBottom: 16 },
});
