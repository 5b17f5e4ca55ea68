import { createContext } from 'react';

/** True inside a scroll view or a list. A list would have unlimited height there, and load all its pages at once. */
export const ScrolledContent = createContext(false);
