import { createContext, useCallback, useContext, useEffect, useId, useMemo, useState } from 'react';
import type { ReactNode } from 'react';

interface Group {
  /** The largest font size at which all texts of the group fit. */
  readonly size: number;
  readonly setSize: (member: string, size: number) => void;
}

const GroupContext = createContext<Group>({ size: Infinity, setSize: () => {} });

/**
 * Gives all texts inside it the same font size, at which the longest one fits. Works for each `AutoSizeLine`, and for
 * other components that call `useGroupSize`.
 */
export function AutoSizeGroup({ children }: { children: ReactNode }) {
  const [sizes, setSizes] = useState<Readonly<Record<string, number>>>({});
  const setSize = useCallback(
    (member: string, size: number) => setSizes((previous) => ({ ...previous, [member]: size })),
    [],
  );
  const size = Math.min(...Object.values(sizes));
  const group = useMemo(() => ({ size, setSize }), [size, setSize]);
  return <GroupContext value={group}>{children}</GroupContext>;
}

/**
 * Returns the font size at which all texts of the surrounding `AutoSizeGroup` fit. `ownSize` is the size at which the
 * caller's own text fits.
 */
export function useGroupSize(ownSize: number): number {
  const { size, setSize } = useContext(GroupContext);
  const member = useId();
  useEffect(() => {
    setSize(member, ownSize);
    return () => setSize(member, Infinity);
  }, [member, ownSize, setSize]);
  return Math.min(ownSize, size);
}
