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

/** Pages with hints, which the customer swipes through. Each page fades out while the next one appears. */
export function ShelfOnboarding({
  items,
  controller: passedController,
  hideDots = false,
}: {
  items: readonly ReactElement[];
  /** Set if the caller turns the pages itself. */
  controller?: ShelfController;
  /** Hides the dots, but keeps their space, so that the hints don't move. */
  hideDots?: boolean;
}) {
  const [ownController] = useState(() => new ShelfController());
  const controller = passedController ?? ownController;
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

/** Returns the opacity of a page. It falls from 1 to 0 while the customer swipes to another page. */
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
