import type { ReactNode } from 'react';

/** Phones keep screen readers on the page in front by themselves. */
export const PageReach = ({ children }: { isMain: boolean; children: ReactNode }) => children;
