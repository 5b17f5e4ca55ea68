import { StyleSheet, Text, View } from 'react-native';
import type { TextStyle } from 'react-native';

export interface WidthProbeProps {
  text: string;
  style: TextStyle;
  onWidth: (width: number) => void;
}

/** Measures the width of a text on a single line, without showing it. */
export const WidthProbe = ({ text, style, onWidth }: WidthProbeProps) => (
  <View
    accessibilityElementsHidden
    importantForAccessibility="no-hide-descendants"
    style={styles.unseen}
  >
    <Text style={style} onLayout={({ nativeEvent }) => onWidth(nativeEvent.layout.width)}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 5000, alignItems: 'flex-start', opacity: 0 },
});
