import { StyleSheet, View } from 'react-native';
import { strings } from '../services/string_service';
import { usePage } from '../widgets/navigation/page_state';
import { AppIcon } from '../widgets/icons/app_icon';
import { AppText } from '../widgets/ui_library/text/app_text';
import { CustomAppBar } from '../widgets/ui_library/page/custom_app_bar';
import { brandBlue } from '../shared/app_colors';

/** Stands in for the pages that the app does not have yet. */
export function NotAvailablePage() {
  usePage({ pageName: 'not_available' });
  const { notAvailable, notAvailableText } = strings.shell;
  return (
    <View style={styles.page}>
      <CustomAppBar />
      <View style={styles.content}>
        <AppIcon name="hourglass" size={48} color={brandBlue} />
        <AppText role="displaySmall" isTitle>
          {notAvailable}
        </AppText>
        <AppText style={styles.text}>{notAvailableText}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { textAlign: 'center', maxWidth: 360 },
});
