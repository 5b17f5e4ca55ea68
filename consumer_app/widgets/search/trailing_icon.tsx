import { StyleSheet, View } from 'react-native';
import type { SearchBloc } from '../../blocs/search_bloc';
import { brandBlue, disabledGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { searchTexts } from '../../strings/uk/search_texts';
import { AppIcon } from '../icons/app_icon';
import { ScanButton } from '../label_scan/scan_button';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

/**
 * The icon at the end of the search bar. Clears the search. On the search page, opens the label scanner instead while
 * the search bar is not in use.
 */
export function TrailingIcon({
  searchBloc,
  showClear,
  onClear,
  isResultsPage,
}: {
  searchBloc: SearchBloc;
  showClear: boolean;
  onClear: () => void;
  isResultsPage: boolean;
}) {
  const { state } = useBlocState(searchBloc);
  if (showClear || isResultsPage || state?.noResults || state?.isFetching) {
    return (
      <PressableSurface
        role="button"
        aria-label={searchTexts.clearSearch}
        onPress={onClear}
        style={styles.clear}
      >
        <AppIcon name="cross" size={20} color={brandBlue} />
      </PressableSurface>
    );
  }
  return (
    <View style={styles.scan}>
      <View style={styles.line} />
      <ScanButton />
    </View>
  );
}

const styles = StyleSheet.create({
  clear: { width: 46, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  scan: { flexDirection: 'row', alignSelf: 'stretch', alignItems: 'center' },
  line: { width: 1, alignSelf: 'stretch', marginVertical: 8, backgroundColor: disabledGrey },
});
