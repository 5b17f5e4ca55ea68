import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, TextStyle } from 'react-native';
import { AppText } from './app_text';

const widthOf = (event: LayoutChangeEvent) => event.nativeEvent.layout.width;

/** Shows its children and tells whether the text would need more than one line in their width. */
export function TextOverflowDetector({
  text,
  style,
  children,
  onResult,
}: {
  text: string;
  style?: StyleProp<TextStyle>;
  children: ReactNode;
  onResult: (overflows: boolean) => void;
}) {
  const [widths] = useState<{ available?: number; needed?: number }>({});
  const report = (change: { available?: number; needed?: number }) => {
    const { available, needed } = Object.assign(widths, change);
    if (available === undefined || needed === undefined) return;
    onResult(text.includes('\n') || needed > available + 0.5);
  };
  return (
    <View style={styles.space} onLayout={(event) => report({ available: widthOf(event) })}>
      <View style={styles.hidden} aria-hidden importantForAccessibility="no-hide-descendants">
        <View style={styles.measure}>
          <AppText
            allowFontScaling={false}
            numberOfLines={1}
            style={style}
            onLayout={(event) => report({ needed: widthOf(event) })}
          >
            {text}
          </AppText>
        </View>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  space: { alignSelf: 'stretch' },
  hidden: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
  measure: { width: 100_000, alignItems: 'flex-start' },
});
