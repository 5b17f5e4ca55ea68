import type { ComponentRef } from 'react';
import type { View } from 'react-native';

export const sizeOf = (view: ComponentRef<typeof View>): { width: number; height: number } =>
  view.getBoundingClientRect();
