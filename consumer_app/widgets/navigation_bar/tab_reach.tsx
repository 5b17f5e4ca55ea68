import type { ReactNode } from 'react';

/** Phones step over what a hidden tab holds by themselves. */
export const TabReach = ({ children }: { isOpen: boolean; children: ReactNode }) => children;
