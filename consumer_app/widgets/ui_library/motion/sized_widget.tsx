import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inertProps } from '../inert_props';

/** Renders its children invisibly, to measure their height. */
export const SizedWidget = ({
  onHeight,
  children,
}: {
  onHeight: (height: number) => void;
  children: ReactNode;
}) => (
  <View
    {...inertProps(true)}
    style={styles.unseen}
    onLayout={(event) => onHeight(event.nativeEvent.layout.height)}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ unseen: { opacity: 0 } });
