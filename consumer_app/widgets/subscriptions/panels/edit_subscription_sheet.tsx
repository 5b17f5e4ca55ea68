import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { brandBlue } from '../../../shared/app_colors';
import { AppIcon } from '../../icons/app_icon';
import type { IconName } from '../../icons/icon_shapes';
import { SheetScrollView } from '../../sheet/sheet_body';
import { BarSheet } from '../../sheet/bar_sheet';
import { AppText } from '../../ui_library/text/app_text';

/** The frame of most panels about a running subscription. */
export function EditSubscriptionSheet({
  title,
  subtitle,
  closeButton = false,
  button,
  children,
}: {
  title: string;
  subtitle?: string | undefined;
  closeButton?: boolean;
  button: ReactNode;
  children: ReactNode;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <BarSheet title={title} closeButton={closeButton} elevated>
      <SheetScrollView contentContainerStyle={[styles.content, { paddingHorizontal }]}>
        {subtitle !== undefined && (
          <AppText role="headlineMedium" isHeading>
            {subtitle}
          </AppText>
        )}
        {children}
        <View style={styles.button}>{button}</View>
      </SheetScrollView>
    </BarSheet>
  );
}

/** The question that a panel asks, beside an icon. */
export const Question = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.question}>
    <AppText style={styles.words}>{children}</AppText>
    <AppIcon name={icon} size={48} color={brandBlue} />
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 16, paddingVertical: 24 },
  button: { marginTop: 8 },
  question: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1 },
});
