import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { moveByKey } from './move_by_key';

/** Wraps several `RadioRow`s, of which the customer selects one. */
export const RadioGroup = ({
  label,
  style,
  children,
}: {
  /** Names the group for screen readers. */
  label: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) => (
  <View role="radiogroup" aria-label={label} onKeyDown={moveByKey('radio')} style={style}>
    {children}
  </View>
);
