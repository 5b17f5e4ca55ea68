import type { ReactNode } from 'react';

/** Hidden tabs are only transparent. Without this the Tab key would lead through all they hold. */
export function TabReach({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  return (
    <div inert={!isOpen} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}
