import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { disabledGrey } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import { CustomPageIndicator } from '../ui_library/progress/custom_page_indicator';

const pageWidth = 200;

/** Gallery example: four pages to swipe, with a page indicator. */
export function SwipedPages() {
  const [{ page, onScroll }] = useState(() => {
    const x = new Animated.Value(0);
    const page = new Animated.Value(0);
    x.addListener(({ value }) => page.setValue(value / pageWidth));
    const onScroll = Animated.event([{ nativeEvent: { contentOffset: { x } } }], {
      useNativeDriver: false,
    });
    return { page, onScroll };
  });
  return (
    <View style={styles.pages}>
      <ScrollView horizontal pagingEnabled onScroll={onScroll} scrollEventThrottle={1}>
        {['One', 'Two', 'Three', 'Four'].map((label) => (
          <View key={label} style={styles.slide}>
            <AppText>{label}</AppText>
          </View>
        ))}
      </ScrollView>
      <CustomPageIndicator controller={{ page }} count={4} />
    </View>
  );
}

const styles = StyleSheet.create({
  pages: { width: pageWidth, gap: 24 },
  slide: { width: pageWidth, height: 80, backgroundColor: disabledGrey, padding: 12 },
});
