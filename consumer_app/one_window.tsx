import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';

const windows: ((isFirst: boolean) => void)[] = [];

/**
 * Renders the app in only one window at a time. After a change of the text size or language, Android opens a new window
 * before it closes the old one. If both rendered the app, they would share its blocs, and it would stay on its blank
 * first page.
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
