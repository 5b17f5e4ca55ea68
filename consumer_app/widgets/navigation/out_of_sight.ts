import { createContext } from 'react';

/** Whether all pages in here are hidden, because their tab is or because a page covers them. */
export const OutOfSight = createContext(false);
