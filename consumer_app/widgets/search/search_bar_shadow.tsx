import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewProps } from 'react-native';
import { argb, separatorGrey } from '../../shared/app_colors';

/** The box around every search field. Its shadow is larger while the field has the focus. */
export const SearchBarShadow = ({
  raised,
  children,
  ...rest
}: Omit<ViewProps, 'style'> & { raised: boolean; children: ReactNode }) => (
  <View
    {...rest}
    style={[styles.box, { boxShadow: `0px 0px ${raised ? 8 : 2}px ${argb(0x80000000)}` }]}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: separatorGrey,
    borderRadius: 3,
    backgroundColor: 'white',
  },
});
