import { createContext } from 'react';
import type { TextStyle } from 'react-native';

interface SurroundingStyleValue {
  readonly color: string;
  readonly iconSize?: number;
  readonly text?: TextStyle;
}

/** The look that a button gives to the icons and texts that callers put into it. */
export const SurroundingStyle = createContext<SurroundingStyleValue | undefined>(undefined);
