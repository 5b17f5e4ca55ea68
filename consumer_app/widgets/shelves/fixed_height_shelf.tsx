import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewProps } from 'react-native';
import { inertProps } from '../ui_library/inert_props';

/** As high as the largest item can be, so that the shelf does not change its height with what stands in it. */
export const FixedHeightShelf = ({
  placeholder,
  children,
  ...rest
}: {
  /** Laid out, but never seen. */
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
