import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';

const windows: ((isFirst: boolean) => void)[] = [];

/**
 * When somebody has changed the text size or the language of their device, Android makes the app's window anew. The former
 * one goes only after the next has begun: together they would share their blocs, and never get past the first page.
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
