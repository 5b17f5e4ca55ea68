import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewProps } from 'react-native';
import { outOfReach } from '../ui_library/out_of_reach';

/** As high as the largest item can be, so that the shelf does not change its height with what stands in it. */
export const ShelfRoom = ({
  placeholder,
  children,
  ...rest
}: {
  /** Laid out, but never seen. */
  placeholder: ReactNode;
} & ViewProps) => (
  <View {...rest}>
    <View {...outOfReach(true)} style={styles.unseen}>
      {placeholder}
    </View>
    <View style={StyleSheet.absoluteFill}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ unseen: { visibility: 'hidden', opacity: 0 } as object });
