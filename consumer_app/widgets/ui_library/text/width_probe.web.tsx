import { useLayoutEffect } from 'react';
import { useTextBounds } from './text_bounds';
import type { WidthProbeProps } from './width_probe';

const canvas = document.createElement('canvas').getContext('2d');

/** Measures the width of a text with a canvas, which avoids a layout of the page. */
export function WidthProbe({ text, style, onWidth }: WidthProbeProps) {
  const { fontFamily = '', fontSize = 16 } = style;
  const { textScale } = useTextBounds();
  useLayoutEffect(() => {
    if (!canvas) return;
    canvas.font = `${fontSize}px ${fontFamily}`;
    onWidth(canvas.measureText(text).width * textScale);
  }, [fontFamily, fontSize, onWidth, text, textScale]);
  return null;
}
