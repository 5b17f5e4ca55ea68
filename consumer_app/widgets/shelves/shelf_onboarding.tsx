import { useState } from 'react';
import type { ReactElement } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { strings } from '../../services/string_service';
import { argb } from '../../shared/app_colors';
import { ShelfController, useCurrentPage } from '../../shared/shelf_controller';
import { inertProps } from '../ui_library/inert_props';
import { AppText } from '../ui_library/text/app_text';
import { Pager } from './pager';
import { ShelfDots } from './shelf_dots';

const dotColor = argb(0xff2e4f77);

/** Hints to turn over. Each fades out as the next one comes. */
export function ShelfOnboarding({
  items,
  controller: given,
  hideDots = false,
}: {
  items: readonly ReactElement[];
  /** For an owner that turns the pages itself. */
  controller?: ShelfController;
  /** They keep their place, so that the hints stay where they are. */
  hideDots?: boolean;
}) {
  const [own] = useState(() => new ShelfController());
  const controller = given ?? own;
  const current = useCurrentPage(controller, items.length);
  if (items.length === 0) {
    return (
      <View style={styles.empty}>
        <AppText>{strings.shared.noResults}</AppText>
      </View>
    );
  }
  return (
    <View style={styles.hints}>
      <Pager
        controller={controller}
        count={items.length}
        renderPage={(index) => (
          <Animated.View
            {...inertProps(index !== current)}
            style={[styles.page, { opacity: visibility(controller, index) }]}
          >
            {items[index]}
          </Animated.View>
        )}
      />
      <View style={hideDots && styles.unseen}>
        <ShelfDots
          controller={controller}
          count={items.length}
          color={dotColor}
          dotSize={6}
          slotWidth={22}
        />
      </View>
    </View>
  );
}

/** How much of the page is in the window. */
const visibility = ({ page }: ShelfController, index: number) =>
  page.interpolate({
    inputRange: [index - 1, index, index + 1],
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });

const styles = StyleSheet.create({
  empty: { height: 250, alignItems: 'center', justifyContent: 'center' },
  hints: { flex: 1, gap: 24 },
  page: { flex: 1 },
  unseen: { opacity: 0 },
});
