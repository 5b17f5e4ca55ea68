import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { appNotificationBlocProvider } from '../../blocs/app_notification_bloc';
import type { AppNotificationBloc } from '../../blocs/app_notification_bloc';
import {
  AppNotificationEventFetch,
  AppNotificationEventMarkRead,
} from '../../blocs/events/bloc_app_notifications_event';
import type { AppNotification } from '../../model/app_notifications/app_notification';
import { notificationTypeOf } from '../../services/links/notification_type';
import { NotificationService } from '../../services/notification_service';
import { iconGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import type { PageNavigator } from '../../shared/navigation/page_navigator';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { notificationTexts as texts } from '../../strings/uk/notification_texts';
import { SvgDrawing } from '../icons/svg_drawing';
import { useNavigator } from '../navigation/page_context';
import { showDraggableScrollableSheetOrDialog } from '../sheet/draggable_sheet';
import { useSheetFrame } from '../sheet/sheet_frame';
import { SheetList } from '../sheet/sheet_list';
import { BarSheet } from '../sheet/bar_sheet';
import { ShimmerNotification } from '../shimmer/shimmer_skeletons';
import { LoadableView } from '../ui_library/page/loadable_view';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { NotificationTile } from './notification_tile';

/**
 * Opens the list of notifications. A tap on a notification opens its page on top of the list. If the notification leads
 * to a tab instead, the list closes.
 */
export const showMyNotifications = (navigator: PageNavigator): void =>
  void showDraggableScrollableSheetOrDialog(navigator, (_, isFullyOpen) => (
    <MyNotifications isFullyOpen={isFullyOpen} />
  ));

function MyNotifications({ isFullyOpen }: { isFullyOpen: boolean }) {
  const bloc = useProvider(appNotificationBlocProvider);
  const navigator = useNavigator();
  const { state, version } = useBlocState(bloc);
  const paddingHorizontal = useHorizontalPagePadding();
  const fetch = () => bloc.emitEvent(new AppNotificationEventFetch());
  useEffect(() => bloc.emitEvent(new AppNotificationEventFetch()), [bloc]);
  const renderNotification = useCallback(
    (notification: AppNotification) => (
      <NotificationTile
        notification={notification}
        onTap={() => open(notification, bloc, navigator)}
      />
    ),
    [bloc, navigator],
  );
  return (
    <BarSheet title={texts.title} closeButton={isFullyOpen}>
      <LoadableView
        data={state?.notifications}
        hasFailed={state?.hasNetworkFailure}
        onRetry={fetch}
        skeleton={<Skeleton />}
      >
        {(notifications) =>
          notifications.length === 0 ? (
            <NoNotifications />
          ) : (
            <SheetList
              items={notifications}
              version={version}
              renderItem={renderNotification}
              keyOf={({ id }, index) => String(id ?? `notification ${index}`)}
              contentContainerStyle={{ paddingHorizontal, paddingVertical: 8 }}
            />
          )
        }
      </LoadableView>
    </BarSheet>
  );
}

function open(
  notification: AppNotification,
  bloc: AppNotificationBloc,
  navigator: PageNavigator,
): void {
  bloc.emitEvent(new AppNotificationEventMarkRead(notification));
  const { contentPath, typeCode = -1 } = notification;
  const type = notificationTypeOf(typeCode);
  void NotificationService.instance().handleNotification(type, contentPath, { navigator });
}

function Skeleton() {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <View style={{ paddingHorizontal }}>
      {[0, 1, 2].map((row) => (
        <View key={row}>
          <ShimmerNotification />
          <Separator />
        </View>
      ))}
    </View>
  );
}

const bottle = 'v2.2c0 .9 1.4 1.2 1.4 2.8v2h-4.4v-2c0-1.6 1.4-1.9 1.4-2.8z';
/** An SVG path of three bottles in a case. */
const caseOfWine = `M5.2 5.5h1.6${bottle}M17.2 5.5h1.6${bottle}M11 1.5h2v3c0 1.3 1.9 1.8 1.9 4v4H9.1v-4c0-2.2 1.9-2.7 1.9-4zM2 13.5h20v2.8H2zM2 17.3h20v2.8H2zM2 21.1h20V24H2z`;

function NoNotifications() {
  const marginHorizontal = useHorizontalPagePadding();
  const marginTop = useSheetFrame()?.isDialog ? 0 : 24;
  const isStacked = useHasLargeText();
  return (
    <View style={[styles.nothing, isStacked && styles.stack, { marginHorizontal, marginTop }]}>
      <View style={styles.words}>
        <AppText>{texts.nothing}</AppText>
        <AppText style={styles.bold}>{texts.nothingYet}</AppText>
      </View>
      <View aria-hidden>
        <SvgDrawing size={80} color={iconGrey} fill={caseOfWine} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  nothing: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 48,
    marginBottom: 24,
    borderBottomWidth: 2,
    borderColor: iconGrey,
  },
  stack: { flexDirection: 'column', gap: 0 },
  words: { flexGrow: 1, flexShrink: 1, gap: 20, paddingBottom: 28 },
  bold: { fontFamily: fonts.robotoBold },
});
