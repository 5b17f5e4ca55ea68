import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { argb, brandBlue } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { pressByKey } from '../ui_library/buttons/press_by_key';
import { AppText } from '../ui_library/text/app_text';

const inactiveColor = argb(0xff383838);

export function NavigationBarItem({
  title,
  icon,
  isCurrent,
  onPress,
  badge,
}: {
  title: string;
  icon: IconName;
  isCurrent: boolean;
  onPress: () => void;
  badge?: ReactNode;
}) {
  const color = isCurrent ? brandBlue : inactiveColor;
  return (
    <Pressable
      role="tab"
      aria-selected={isCurrent}
      onPress={onPress}
      {...pressByKey('tab', onPress)}
      style={styles.item}
    >
      <View>
        <AppIcon name={icon} size={24} color={color} />
        {badge}
      </View>
      {/* Limit the text size: the bar has a fixed height, and long names at double size would not fit. */}
      <AppText numberOfLines={1} maxFontSizeMultiplier={1.4} style={[styles.title, { color }]}>
        {title}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  item: { flex: 1, minHeight: 56, alignItems: 'center', justifyContent: 'center', paddingTop: 6 },
  title: { fontFamily: fonts.montserrat, fontSize: 10, lineHeight: 19, paddingHorizontal: 2 },
});
