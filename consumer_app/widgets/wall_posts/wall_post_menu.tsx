import { StyleSheet, View } from 'react-native';
import {
  WallPostEventDeletePost,
  WallPostEventReportPost,
  WallPostEventToggleFavourite,
  WallPostEventTogglePinned,
  WallPostEventToggleSubscribeStatus,
} from '../../blocs/events/bloc_wall_post_event';
import type { WallPostEvent } from '../../blocs/events/bloc_wall_post_event';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { wallRoutes } from '../../routes/wall_routes';
import { AuthService } from '../../services/auth_service';
import { alertRed } from '../../shared/app_colors';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { postMenuTexts as texts } from '../../strings/uk/wall_post_texts';
import { ReportUserReasonsSheet } from '../people/report_user_reasons_sheet';
import { BottomSheetActions } from '../sheet/bottom_sheet_actions';
import type { BottomSheetAction } from '../sheet/bottom_sheet_actions';
import {
  HeightAdaptingAnimatedSwitcher,
  useSwitcher,
} from '../sheet/height_adapting_animated_switcher';
import { useSheetFrame } from '../sheet/sheet_frame';
import { SheetModalAppBar } from '../sheet/sheet_modal_app_bar';
import { showVariableModalBottomSheetOrDialog } from '../sheet/variable_height_modal';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

export interface PostInMenu {
  post: WallPost;
  bloc: WallPostBloc;
  /** The first post of the thread, if `post` is a reply. */
  parentPost?: WallPost | undefined;
  /** True on the customer's own wall, where they can mark favourites. */
  isOnOwnWall?: boolean;
}

/** Opens the menu of a post. If the customer reports a user, the list of reasons opens in the same sheet. */
export const showWallPostMenu = (menuProps: PostInMenu): void =>
  void showVariableModalBottomSheetOrDialog(() => (
    <HeightAdaptingAnimatedSwitcher builder={() => <WallPostMenu {...menuProps} />} />
  ));

function WallPostMenu(menuProps: PostInMenu) {
  const frame = useSheetFrame();
  const switcher = useSwitcher();
  const { posterUrl: urlString = '' } = menuProps.post;
  const reportUser = () =>
    switcher?.pushReplacement(() => <ReportUserReasonsSheet urlString={urlString} />);
  return (
    <View style={styles.menu}>
      <SheetModalAppBar />
      <BottomSheetActions
        actions={[
          ...actionsForAll(menuProps, reportUser),
          ...actionsForWriters(menuProps, () => frame?.close()),
        ]}
        eventName="wallpost_more_action_selected"
      />
    </View>
  );
}

/** Returns all entries except those to delete or edit the post. */
function actionsForAll(
  { bloc, isOnOwnWall, parentPost, post }: PostInMenu,
  reportUser: () => void,
): BottomSheetAction[] {
  const isOwn = post.posterUrl === AuthService.instance().urlString;
  const { canPin, favourite, pinned, unsubscribed = true } = post;
  // `event` is created when the menu opens, and stores the new value, such as "pinned". So a tap does what the entry
  // says, even if the post has changed while the menu was open.
  const emitOnTap = (event: WallPostEvent) => ({
    onTap: () => bloc.emitEvent(event),
    closeAfterTap: true,
  });
  const entries: (BottomSheetAction & { isOffered: boolean })[] = [
    {
      isOffered: true,
      title: texts.report,
      ...emitOnTap(new WallPostEventReportPost(post)),
    },
    {
      isOffered: !isOwn,
      title: texts.reportUser,
      onTap: reportUser,
    },
    {
      isOffered: isOnOwnWall ?? false,
      title: favourite ? texts.unfavourite : texts.favourite,
      ...emitOnTap(new WallPostEventToggleFavourite(post)),
    },
    {
      isOffered: !parentPost,
      title: unsubscribed ? texts.subscribe : texts.unsubscribe,
      ...emitOnTap(new WallPostEventToggleSubscribeStatus(post)),
    },
    {
      isOffered: !parentPost && (canPin ?? false),
      title: pinned ? texts.unpin : texts.pin,
      ...emitOnTap(new WallPostEventTogglePinned(post)),
    },
  ];
  return entries.filter(({ isOffered }) => isOffered);
}

/**
 * Returns the entries to delete and edit the post, if the customer may do that. Both close the menu before they open a
 * dialog or a page.
 */
function actionsForWriters(menuProps: PostInMenu, closeMenu: () => void): BottomSheetAction[] {
  const { bloc, post } = menuProps;
  if (!post.delete) return [];
  return [
    {
      title: texts.delete,
      color: alertRed,
      onTap() {
        closeMenu();
        confirmDeletion(menuProps);
      },
    },
    {
      title: texts.edit,
      onTap() {
        closeMenu();
        void rootNavigator.push(wallRoutes.editPost, { bloc, post });
      },
    },
  ];
}

const confirmDeletion = ({ bloc, parentPost, post }: PostInMenu): void =>
  void showAlertDialog({
    content: texts.deleteQuestion,
    buttons: [
      { label: texts.cancel, eventName: 'cancel_delete_post' },
      {
        label: texts.delete,
        color: alertRed,
        eventName: 'confirm_delete_post',
        onPressed: () => bloc.emitEvent(new WallPostEventDeletePost(post, parentPost)),
      },
    ],
  });

const styles = StyleSheet.create({ menu: { paddingBottom: 16, backgroundColor: 'white' } });
