import { View, StyleSheet } from 'react-native';
import type { PublicProfileBloc } from '../../blocs/public_profile_bloc';
import { publicProfileTexts, reportTexts } from '../../strings/uk/people_texts';
import { AppIcon } from '../icons/app_icon';
import { BottomSheetActions } from '../sheet/bottom_sheet_actions';
import {
  HeightAdaptingAnimatedSwitcher,
  useSwitcher,
} from '../sheet/height_adapting_animated_switcher';
import { SheetModalAppBar } from '../sheet/sheet_modal_app_bar';
import { showVariableModalBottomSheetOrDialog } from '../sheet/variable_height_modal';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { ReportUserReasonsSheet } from './report_user_reasons_sheet';

interface MenuProps {
  urlString: string;
  bloc: PublicProfileBloc;
}

/** Opens a menu with actions, such as reporting the customer. */
export const PublicProfileMenuButton = (menu: MenuProps) => (
  <PressableSurface
    role="button"
    aria-label={publicProfileTexts.more}
    style={styles.button}
    onPress={() =>
      void showVariableModalBottomSheetOrDialog(() => (
        <HeightAdaptingAnimatedSwitcher builder={() => <PublicProfileMenu {...menu} />} />
      ))
    }
  >
    <AppIcon name="more" />
  </PressableSurface>
);

function PublicProfileMenu({ bloc, urlString }: MenuProps) {
  const switcher = useSwitcher();
  const report = () =>
    switcher?.pushReplacement(() => (
      <ReportUserReasonsSheet urlString={urlString} profileBloc={bloc} />
    ));
  return (
    <View style={styles.menu}>
      <SheetModalAppBar />
      <BottomSheetActions
        eventName="public_profile_more_action_selected"
        actions={[{ title: reportTexts.title, onTap: report }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  menu: { paddingBottom: 16, backgroundColor: 'white' },
});
