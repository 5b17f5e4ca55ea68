import { useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { argb, textGrey } from '../../shared/app_colors';
import { useTheme } from '../../shared/theme_context';
import { labelScanTexts } from '../../strings/uk/label_scan_texts';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { labelFrame } from './label_frame';

const maxHeight = 1000;

/** Shows where to position the label in the camera's picture, and the button that takes the photo. */
export function ScanFrame({ isReady, onScan }: { isReady: boolean; onScan: () => void }) {
  const { top } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [frameArea, setFrameArea] = useState({ width: 0, height: 0 });
  const marginHorizontal = useHasLargeText() ? 32 : 96;
  const { colors } = useTheme();

  // The frame has the aspect ratio of the screen.
  const height = Math.min(
    frameArea.height,
    maxHeight,
    (frameArea.width * window.height) / window.width,
  );
  const width = (height * window.width) / window.height;
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View
        onLayout={({ nativeEvent }) => setFrameArea(nativeEvent.layout)}
        style={styles.frameArea}
      >
        {height > 0 && (
          <View style={{ width, height }}>
            <Svg width={width} height={height} style={StyleSheet.absoluteFill}>
              <Path d={labelFrame(width, height)} stroke={outline} strokeWidth={4} fill="none" />
              <Path d={labelFrame(width, height)} stroke="white" strokeWidth={2} fill="none" />
            </Svg>
            <View style={{ marginTop: 64, marginHorizontal }}>
              <AutoSizeText role="headlineMedium" maxLines={2} style={styles.instruction}>
                {labelScanTexts.positionLabel}
              </AutoSizeText>
            </View>
          </View>
        )}
      </View>
      <PressableSurface
        role="button"
        aria-label={labelScanTexts.scan}
        aria-disabled={!isReady}
        onPress={onScan}
        style={styles.button}
      >
        <View style={[styles.circle, { backgroundColor: isReady ? colors.indicator : textGrey }]}>
          <AppIcon name="camera" size={44} color="white" />
        </View>
      </PressableSurface>
    </View>
  );
}

// The colour of the outline, without which the white frame would be invisible on a white background.
const outline = argb(0x40000000);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  frameArea: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  instruction: {
    color: 'white',
    textAlign: 'center',
    textShadowColor: argb(0xa0000000),
    textShadowRadius: 6,
  },
  button: {
    position: 'absolute',
    bottom: 0,
    width: 90,
    height: 90,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: {
    width: 74,
    height: 74,
    borderRadius: 37,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
