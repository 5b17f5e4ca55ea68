import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';
import { AppText } from './app_text';

interface Heights {
  /** The height of the whole text. */
  readonly whole?: number;
  /** The height of the text when it is cut off after `maxLines`. */
  readonly limited?: number;
}

/** Renders `children`, and reports whether `text` would need more than `maxLines` lines at the available width. */
export function TextOverflowDetector({
  text,
  maxLines = 1,
  children,
  onResult,
}: {
  text: string;
  maxLines?: number;
  children: ReactNode;
  onResult: (overflows: boolean) => void;
}) {
  const [heights] = useState<Heights>({});
  const report =
    (name: keyof Heights) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      const { limited, whole } = Object.assign(heights, { [name]: nativeEvent.layout.height });
      if (limited !== undefined && whole !== undefined) onResult(whole > limited + 1);
    };
  return (
    <View style={styles.space}>
      <View style={styles.hidden} aria-hidden importantForAccessibility="no-hide-descendants">
        <AppText onLayout={report('whole')}>{text}</AppText>
        <AppText numberOfLines={maxLines} onLayout={report('limited')}>
          {text}
        </AppText>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  space: { alignSelf: 'stretch' },
  hidden: { position: 'absolute', left: 0, right: 0, height: 1, overflow: 'hidden', opacity: 0 },
});
