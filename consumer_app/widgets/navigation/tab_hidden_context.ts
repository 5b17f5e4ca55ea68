import { createContext } from 'react';

/** Whether the tab that holds these pages is hidden. */
export const TabHiddenContext = createContext(false);
