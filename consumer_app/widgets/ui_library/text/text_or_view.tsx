import type { ComponentProps, ReactNode } from 'react';
import { AppText } from './app_text';

const isWords = (node: ReactNode): boolean =>
  typeof node === 'string' ||
  typeof node === 'number' ||
  (Array.isArray(node) && node.length > 0 && node.every(isWords));

/** Renders plain text in the given style, and any other view unchanged. */
export function TextOrView({ children, ...look }: ComponentProps<typeof AppText>) {
  return isWords(children) ? <AppText {...look}>{children}</AppText> : children;
}
