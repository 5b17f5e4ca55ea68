import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, ScrollViewInstance, StyleProp, TextStyle } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useDoubleTapGuard } from '../navigation/double_tap_guard';
import { SheetScrollView } from './sheet_body';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';

/**
 * A page of a sheet, with buttons that stay visible while the content scrolls. With large text, the buttons scroll with
 * the content, to save space.
 */
export function SheetPage({
  title,
  titleStyle,
  buttons,
  scrollRef,
  onLayout,
  children,
}: {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  buttons?: ReactNode;
  scrollRef?: Ref<ScrollViewInstance>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}) {
  useDoubleTapGuard();
  const paddingHorizontal = useHorizontalPagePadding();
  const isScrolling = useHasLargeText();
  const footer = buttons && (
    <View style={[styles.buttons, !isScrolling && { paddingHorizontal }]}>{buttons}</View>
  );
  return (
    <View style={styles.page}>
      <SheetScrollView
        ref={scrollRef}
        onLayout={onLayout}
        contentContainerStyle={[styles.content, { paddingHorizontal }]}
      >
        <AppText role="displaySmall" isHeading style={titleStyle}>
          {title}
        </AppText>
        {children}
        {isScrolling && footer}
      </SheetScrollView>
      {!isScrolling && footer}
    </View>
  );
}

/** A spinner about as high as a page. Prevents the sheet from shrinking while the page is loading. */
export const SheetPageSkeleton = ({ height = 450 }: { height?: number }) => (
  <FetchingIndicator height={height} />
);

const styles = StyleSheet.create({
  page: { flexShrink: 1, backgroundColor: 'white' },
  content: { gap: 16, paddingBottom: 16 },
  buttons: { gap: 8, paddingTop: 8, paddingBottom: 16 },
});
