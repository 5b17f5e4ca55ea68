import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewProps } from 'react-native';
import { inertProps } from '../ui_library/inert_props';

/** Reserves the height of `placeholder`, so that the height of the shelf never depends on `children`. */
export const FixedHeightShelf = ({
  placeholder,
  children,
  ...rest
}: {
  /** Rendered invisibly, to set the height. */
  placeholder: ReactNode;
} & ViewProps) => (
  <View {...rest}>
    <View {...inertProps(true)} style={styles.unseen}>
      {placeholder}
    </View>
    <View style={StyleSheet.absoluteFill}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ unseen: { visibility: 'hidden', opacity: 0 } as object });
