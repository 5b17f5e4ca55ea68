import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Adds space to a wine wheel on a shelf, for the dot on its rim. */
export const WineWheelTile = ({ children }: { children: ReactNode }) => (
  <View style={{ paddingTop: 35 }}>{children}</View>
);
