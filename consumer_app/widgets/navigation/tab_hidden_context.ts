import { createContext } from 'react';

/** True for the pages of a tab that isn't selected. */
export const TabHiddenContext = createContext(false);
