import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { ButtonFetchingIndicator } from './fetching_indicator';

/**
 * The content of a button. While busy, shows a spinner and hides the content. The hidden content still takes up its
 * space, so that the button keeps its size.
 */
export const BusyContent = ({
  isBusy,
  color,
  style,
  children,
}: {
  isBusy: boolean;
  /** The colour of the spinner. */
  color?: string | undefined;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) => (
  <>
    <View aria-hidden={isBusy || undefined} style={[style, isBusy && styles.invisible]}>
      {children}
    </View>
    {isBusy && (
      <View style={StyleSheet.absoluteFill}>
        <ButtonFetchingIndicator {...(color !== undefined && { color })} />
      </View>
    )}
  </>
);

const styles = StyleSheet.create({ invisible: { opacity: 0 } });
