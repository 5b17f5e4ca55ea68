import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { alertRed } from '../../../shared/app_colors';
import { AppText } from '../text/app_text';

const bandWidth = 140;
const bandHeight = 35;
/** The band's middle lies 52.5 from the corner, on the diagonal. */
const middle = (bandHeight * 1.5) / Math.SQRT2;

/** A view with a red band across its top left corner. */
export function CustomBanner({
  children,
  message,
  textStyle,
}: {
  children: ReactNode;
  message: string;
  textStyle?: StyleProp<TextStyle>;
}) {
  return (
    <View>
      {children}
      <View style={styles.corner}>
        <View style={styles.band}>
          <AppText allowFontScaling={false} style={[styles.message, textStyle]}>
            {message}
          </AppText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  band: {
    position: 'absolute',
    left: middle - bandWidth / 2,
    top: middle - bandHeight / 2,
    width: bandWidth,
    height: bandHeight,
    justifyContent: 'center',
    backgroundColor: alertRed,
    transform: [{ rotate: '-45deg' }],
  },
  message: { textAlign: 'center' },
});
