import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { textGrey } from '../../../shared/app_colors';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { CustomAppBar } from './custom_app_bar';

/** A plain white page that scrolls if its fields don't fit above the keyboard. */
export function FormPage({ children }: { children: ReactNode }) {
  const paddingHorizontal = useHorizontalPagePadding();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <CustomAppBar elevated={false} iconColour={textGrey} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={{ paddingHorizontal, paddingBottom: bottom + 16 }}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
