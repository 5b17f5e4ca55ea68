import { createContext } from 'react';

/** True if the tab with these pages is hidden. */
export const TabHiddenContext = createContext(false);
