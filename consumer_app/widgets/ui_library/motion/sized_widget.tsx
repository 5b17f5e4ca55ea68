import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inertProps } from '../inert_props';

/** Lays its content out without showing it, to tell how high it is. */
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
