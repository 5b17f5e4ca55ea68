import { createContext } from 'react';

/**
 * True inside a scroll view. `LoadableList` throws there: its height would be unlimited, so it would load all its pages
 * at once.
 */
export const ScrolledContent = createContext(false);
