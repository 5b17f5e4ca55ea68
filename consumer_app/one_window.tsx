import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';

const windows: ((isFirst: boolean) => void)[] = [];

/**
 * Prevents two windows from running at the same time. When the text size or language changes, Android recreates the
 * app's window, and removes the previous one only afterwards. Together they would share their blocs, and never get past
 * the first page.
 */
export function OneWindow({ children }: { children: ReactNode }) {
  const [isFirst, setIsFirst] = useState(windows.length === 0);
  useEffect(() => {
    windows.push(setIsFirst);
    return () => {
      windows.splice(windows.indexOf(setIsFirst), 1);
      windows[0]?.(true);
    };
  }, []);
  return isFirst && children;
}
