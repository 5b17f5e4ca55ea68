import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHorizontalPagePadding } from '../../../shared/page_padding';
import { AssetPicture } from '../../icons/asset_picture';
import { SheetScrollView } from '../../sheet/sheet_body';
import { BarSheet } from '../../sheet/bar_sheet';
import { AppText } from '../../ui_library/text/app_text';

/** The frame of everything that is asked and told about a running subscription. */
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

/** What a panel asks, beside a picture of it. */
export const Question = ({ picture, children }: { picture: string; children: string }) => (
  <View style={styles.question}>
    <AppText style={styles.words}>{children}</AppText>
    <AssetPicture path={`images/subscriptions/${picture}.svg`} height={48} />
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 16, paddingVertical: 24 },
  button: { marginTop: 8 },
  question: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1 },
});
