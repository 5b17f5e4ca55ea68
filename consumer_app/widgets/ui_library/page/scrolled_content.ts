import { createContext } from 'react';

/** Whether something around it scrolls, and so gives it all the height that it asks for. */
export const ScrolledContent = createContext(false);
