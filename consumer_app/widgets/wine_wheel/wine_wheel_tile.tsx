import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Room for a wheel among the pages of a shelf, also for the dot on its rim. */
export const WineWheelTile = ({ children }: { children: ReactNode }) => (
  <View style={{ paddingTop: 35 }}>{children}</View>
);
