import { createContext, useCallback, useContext, useEffect, useId, useMemo, useState } from 'react';
import type { ReactNode } from 'react';

interface Group {
  /** The size that suits all members. */
  readonly size: number;
  readonly setSize: (member: string, size: number) => void;
}

const GroupContext = createContext<Group>({ size: Infinity, setSize: () => {} });

/** The `AutoSizeLine`s inside it shrink together: all take the size at which the longest one fits. */
export function AutoSizeGroup({ children }: { children: ReactNode }) {
  const [sizes, setSizes] = useState<Readonly<Record<string, number>>>({});
  const setSize = useCallback(
    (member: string, size: number) => setSizes((former) => ({ ...former, [member]: size })),
    [],
  );
  const size = Math.min(...Object.values(sizes));
  const group = useMemo(() => ({ size, setSize }), [size, setSize]);
  return <GroupContext value={group}>{children}</GroupContext>;
}

/** Tells the group around a text which size would suit it, and gives the one that suits all. */
export function useGroupSize(ownSize: number): number {
  const { size, setSize } = useContext(GroupContext);
  const member = useId();
  useEffect(() => {
    setSize(member, ownSize);
    return () => setSize(member, Infinity);
  }, [member, ownSize, setSize]);
  return Math.min(ownSize, size);
}
