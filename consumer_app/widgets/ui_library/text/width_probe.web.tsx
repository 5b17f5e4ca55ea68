import { useLayoutEffect } from 'react';
import type { WidthProbeProps } from './width_probe';

/** Measured before the page is painted, and gone before anybody could find the text twice. */
export function WidthProbe({ text, style, onWidth }: WidthProbeProps) {
  const { fontFamily = '', fontSize = 16 } = style;
  useLayoutEffect(() => {
    const line = document.createElement('span');
    Object.assign(line.style, {
      position: 'absolute',
      whiteSpace: 'pre',
      fontFamily,
      fontSize: `${fontSize}px`,
    });
    line.textContent = text;
    document.body.append(line);
    onWidth(line.getBoundingClientRect().width);
    line.remove();
  }, [fontFamily, fontSize, onWidth, text]);
  return null;
}
