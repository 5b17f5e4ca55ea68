import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';

/** Shows a title above a shelf. Screen readers use the title as the shelf's name. */
export function TitledShelf({
  title,
  showSeparator = false,
  style,
  children,
}: {
  title: string;
  showSeparator?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <View role="group" aria-label={title} style={[styles.shelf, style]}>
      <AppText role="headlineMedium" isHeading style={{ paddingHorizontal }}>
        {title}
      </AppText>
      {children}
      {showSeparator && (
        <View style={{ paddingHorizontal }}>
          <Separator />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ shelf: { gap: 16, paddingBottom: 16 } });
