import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { moveByKey } from './move_by_key';

/** Around choices of which one holds. */
export const RadioGroup = ({
  label,
  style,
  children,
}: {
  /** What the choice is about, for screen readers. */
  label: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) => (
  <View role="radiogroup" aria-label={label} onKeyDown={moveByKey('radio')} style={style}>
    {children}
  </View>
);
