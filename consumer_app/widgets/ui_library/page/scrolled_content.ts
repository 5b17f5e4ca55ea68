import { createContext } from 'react';

/**
 * True inside a `PageScrollView`, a `SheetBody` or a list, where a `LoadableList` must not be. Its height would be
 * unlimited, so it would load all its pages at once.
 */
export const ScrolledContent = createContext(false);
