import { createContext } from 'react';
import type { TextStyle } from 'react-native';

interface SurroundingStyleValue {
  readonly color: string;
  readonly iconSize?: number;
  readonly text?: TextStyle;
}

/** The style that icons and texts in a button inherit from the button. */
export const SurroundingStyle = createContext<SurroundingStyleValue | undefined>(undefined);
