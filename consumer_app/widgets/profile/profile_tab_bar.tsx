import { useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { separatorGrey } from '../../shared/app_colors';
import type { ShelfController } from '../../shared/shelf_controller';
import { useTheme } from '../../shared/theme_context';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { AutoSizeGroup, useGroupSize } from '../ui_library/text/auto_size_group';
import { useTextBounds } from '../ui_library/text/text_bounds';
import { WidthProbe } from '../ui_library/text/width_probe';

export const tabBarHeight = 48;
const labelPadding = 16;
const minLabelSize = 8;

/** The labels of the tabs. A line marks the selected tab, and moves along while the customer swipes. */
export function ProfileTabBar({
  controller,
  labels,
  selected,
  onSelect,
}: {
  controller: ShelfController;
  labels: readonly string[];
  selected: number;
  onSelect: (index: number) => void;
}) {
  const { colors } = useTheme();
  const [width, setWidth] = useState(0);
  const cellWidth = width / labels.length;
  const translateX = controller.page.interpolate({
    inputRange: [0, 1],
    outputRange: [0, cellWidth],
  });
  return (
    <View role="tablist" onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <AutoSizeGroup>
        <View style={styles.cells}>
          {labels.map((label, index) => (
            <PressableSurface
              key={label}
              role="tab"
              aria-label={label}
              aria-selected={index === selected}
              onPress={() => onSelect(index)}
              style={[styles.cell, index > 0 && styles.next]}
            >
              <TabLabel
                availableWidth={cellWidth - 2 * labelPadding}
                isSelected={index === selected}
              >
                {label}
              </TabLabel>
            </PressableSurface>
          ))}
        </View>
      </AutoSizeGroup>
      <Animated.View
        style={[
          styles.indicator,
          { width: cellWidth, backgroundColor: colors.primary, transform: [{ translateX }] },
        ]}
      />
    </View>
  );
}

/** The label of a tab. All labels use the font size at which the longest one fits. */
function TabLabel({
  availableWidth,
  isSelected,
  children,
}: {
  availableWidth: number;
  isSelected: boolean;
  children: string;
}) {
  const { text } = useTheme();
  const { textScale } = useTextBounds();
  const [width, setWidth] = useState(0);
  const { fontSize = 13 } = text.titleMedium;
  const selectedStyle = { ...text.titleMedium, fontFamily: fonts.montserratBold };
  const share = width > 0 && availableWidth > 0 ? Math.min(1, availableWidth / width) : 1;
  const fittingSize = Math.max(minLabelSize, Math.floor(fontSize * textScale * share));
  const size = useGroupSize(Math.min(fontSize, fittingSize / textScale));
  return (
    <>
      <WidthProbe text={children} style={selectedStyle} onWidth={setWidth} />
      <Text
        numberOfLines={1}
        style={[selectedStyle, !isSelected && text.titleMedium, styles.label, { fontSize: size }]}
      >
        {children}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row' },
  cell: {
    flex: 1,
    height: tabBarHeight,
    justifyContent: 'center',
    paddingHorizontal: labelPadding,
    borderBottomWidth: 1,
    borderColor: separatorGrey,
  },
  next: { borderLeftWidth: 1 },
  label: { color: 'black', textAlign: 'center' },
  indicator: { position: 'absolute', left: 0, bottom: 0, height: 2 },
});
