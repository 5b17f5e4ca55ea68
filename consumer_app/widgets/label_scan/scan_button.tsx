import { StyleSheet } from 'react-native';
import { selectTab } from '../../services/links/open_page';
import { strings } from '../../services/string_service';
import { iconGrey } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

export const ScanButton = () => (
  <PressableSurface
    role="button"
    aria-label={strings.shared.scanABottle}
    onPress={() => selectTab('/scan')}
    style={styles.button}
  >
    <AppIcon name="scanOff" size={22} color={iconGrey} />
  </PressableSurface>
);

const styles = StyleSheet.create({
  button: { minWidth: 38, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
});
