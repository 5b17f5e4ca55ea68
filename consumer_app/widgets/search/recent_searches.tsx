import { ScrollView, StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import {
  RecentSearchEventClear,
  RecentSearchEventDelete,
} from '../../blocs/events/bloc_recent_search_event';
import { recentSearchBlocProvider } from '../../blocs/recent_search_bloc';
import { disabledGrey, separatorGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { searchTexts as texts } from '../../strings/uk/search_texts';
import { fill } from '../../shared/fill';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { AppText } from '../ui_library/text/app_text';
import { TextLink } from '../ui_library/text/text_link';
import { NoResultsScreen } from './no_results_screen';

/** The customer's recent searches, which they can reuse or delete. */
export function RecentSearches({ onItemSelected }: { onItemSelected: (text: string) => void }) {
  const paddingHorizontal = useHorizontalPagePadding();
  const bloc = useProvider(recentSearchBlocProvider);
  const searches = useBlocState(bloc).state?.searches;
  if (!searches) return <View style={styles.panel} />;
  if (searches.length === 0) {
    return (
      <View style={styles.panel}>
        <NoResultsScreen />
      </View>
    );
  }
  return (
    <View style={[styles.panel, { paddingHorizontal, paddingVertical: 24 }]}>
      <View style={styles.header}>
        <AppText role="headlineMedium" isHeading style={styles.text}>
          {texts.recentSearches}
        </AppText>
        <TextLink
          text={texts.clear}
          style={{ fontFamily: fonts.robotoBold }}
          onTap={() => bloc.emitEvent(new RecentSearchEventClear())}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets>
        {searches.map((text) => (
          <View key={text} style={styles.row}>
            <PressableSurface
              role="button"
              onPress={() => onItemSelected(text)}
              style={styles.search}
            >
              <AppText role="titleSmall" style={{ fontFamily: fonts.roboto }}>
                {text}
              </AppText>
            </PressableSurface>
            <PressableSurface
              role="button"
              aria-label={fill(texts.deleteRecentSearch, { text })}
              onPress={trackedTap({ eventName: 'delete_recent_search' }, () =>
                bloc.emitEvent(new RecentSearchEventDelete(text)),
              )}
              style={styles.delete}
            >
              <AppIcon name="cancel" size={24} color={disabledGrey} />
            </PressableSurface>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: 'white' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingBottom: 16,
  },
  text: { flexShrink: 1 },
  row: { flexDirection: 'row', borderTopWidth: 1, borderColor: separatorGrey },
  search: { flex: 1, minHeight: 52, justifyContent: 'center', paddingVertical: 8 },
  delete: { width: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
