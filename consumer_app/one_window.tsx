import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';

const windows: ((isFirst: boolean) => void)[] = [];

/**
 * Renders the app in only one window at a time. After a change of the text size or language, Android opens a new window
 * before it closes the previous one. Two windows would share their blocs, and neither would get past the first page.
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
