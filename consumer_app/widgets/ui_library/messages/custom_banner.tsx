import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { alertRed } from '../../../shared/app_colors';
import { AutoSizeText } from '../text/auto_size_text';

const bandWidth = 140;
const bandHeight = 35;
/** The x and also the y coordinate of the band's centre. The centre is 1.5 band heights away from the corner. */
const centreDistance = (bandHeight * 1.5) / Math.SQRT2;
/** Smaller than `bandWidth`, because the edges of the view cut off both ends of the band. */
const messageWidth = 84;

/** Draws a red band across the top left corner of its children. */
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
          <AutoSizeText
            role="headlineMedium"
            allowFontScaling={false}
            maxLines={2}
            minFontSize={8}
            style={[styles.message, textStyle]}
          >
            {message}
          </AutoSizeText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  band: {
    position: 'absolute',
    left: centreDistance - bandWidth / 2,
    top: centreDistance - bandHeight / 2,
    width: bandWidth,
    height: bandHeight,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: alertRed,
    transform: [{ rotate: '-45deg' }],
  },
  message: { width: messageWidth, color: 'white', fontSize: 14, textAlign: 'center' },
});
