import type { ReactNode } from 'react';
import { View } from 'react-native';
import { alertRed } from '../../shared/app_colors';

export const Indicator = ({ size, children }: { size: number; children: ReactNode }) => (
  <View
    style={{
      width: size,
      height: size,
      borderRadius: size / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: alertRed,
    }}
  >
    {children}
  </View>
);
