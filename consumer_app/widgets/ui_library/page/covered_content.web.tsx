import type { ReactNode } from 'react';

/** Stays as it is while something else lies above it, and is out of reach for everybody meanwhile. */
export const CoveredContent = ({
  isCovered,
  children,
}: {
  isCovered: boolean;
  children: ReactNode;
}) => (
  <div
    inert={isCovered}
    style={{ position: 'absolute', inset: 0, display: 'flex', flexDirection: 'column' }}
  >
    {children}
  </div>
);
