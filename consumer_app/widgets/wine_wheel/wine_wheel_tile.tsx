import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Adds space above a wine wheel, for the dot that marks a style on the wheel's rim. */
export const WineWheelTile = ({ children }: { children: ReactNode }) => (
  <View style={{ paddingTop: 35 }}>{children}</View>
);
