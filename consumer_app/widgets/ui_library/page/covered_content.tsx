import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Stays as it is while something else lies above it, and is out of reach for everybody meanwhile. */
export const CoveredContent = ({
  isCovered,
  children,
}: {
  isCovered: boolean;
  children: ReactNode;
}) => (
  <View
    accessibilityElementsHidden={isCovered}
    importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
    style={StyleSheet.absoluteFill}
  >
    {children}
  </View>
);
