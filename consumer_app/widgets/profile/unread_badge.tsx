import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { fonts } from '../../app_theme_data';
import { successGreen } from '../../shared/app_colors';
import { animateTo, useReducedMotion } from '../ui_library/motion/motion';
import { AppText } from '../ui_library/text/app_text';

const size = 18;
const maxCount = 99;

/** The number of unread notifications. The badge scales up when it appears. */
export function UnreadBadge({ count }: { count: number }) {
  const isMotionReduced = useReducedMotion();
  const [scale] = useState(() => new Animated.Value(isMotionReduced ? 1 : 0));
  useEffect(() => animateTo(scale, 1, 1000).start(), [scale]);
  return (
    <Animated.View style={[styles.badge, { transform: [{ scale }] }]}>
      <AppText allowFontScaling={false} numberOfLines={1} style={styles.count}>
        {count > maxCount ? `${maxCount}+` : String(count)}
      </AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  badge: {
    minWidth: size,
    height: size,
    borderRadius: size / 2,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: successGreen,
  },
  count: { color: 'white', fontSize: 10, lineHeight: 14, fontFamily: fonts.robotoBold },
});
