import type { ComponentProps, ReactNode } from 'react';
import { AppText } from './app_text';

const isText = (node: ReactNode): boolean =>
  typeof node === 'string' ||
  typeof node === 'number' ||
  (Array.isArray(node) && node.length > 0 && node.every(isText));

/** Renders plain text in the given style, and any other view unchanged. */
export function TextOrView({ children, ...textProps }: ComponentProps<typeof AppText>) {
  return isText(children) ? <AppText {...textProps}>{children}</AppText> : children;
}
