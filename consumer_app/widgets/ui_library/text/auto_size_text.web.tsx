import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import type { TextInstance } from 'react-native';
import { beforePaint } from './before_paint';
import { useFullSize } from './use_full_size';
import type { AutoSizeTextProps } from './use_full_size';
import { headingRole } from './heading';

/**
 * Returns true if the text is wider than its box, even by less than a pixel: that already cuts off the last letter.
 * `clientWidth` and `scrollWidth` don't show this, because they are rounded.
 */
function isWiderThanItsBox(node: HTMLElement, isOneLine: boolean): boolean {
  const contents = document.createRange();
  contents.selectNodeContents(node);
  // Measure several lines one by one. A rectangle around all lines would include the spaces at the line breaks, which
  // may extend beyond the text's box.
  const lines = isOneLine ? [contents.getBoundingClientRect()] : [...contents.getClientRects()];
  const boxWidth = node.getBoundingClientRect().width + 0.01;
  return lines.some(({ width }) => width > boxWidth);
}

const isCutOff = (node: HTMLElement, isOneLine: boolean) =>
  node.scrollWidth > node.clientWidth ||
  node.scrollHeight > node.clientHeight + 1 ||
  isWiderThanItsBox(node, isOneLine);

/**
 * Browsers can't shrink text to fit. So this reduces the font size until the text fits, before the browser paints it.
 */
export function AutoSizeText(props: AutoSizeTextProps) {
  const {
    maxLines = 1,
    minFontSize: _minFontSize,
    role: _role,
    isTitle,
    isHeading,
    ...rest
  } = props;
  const { textStyle, fontSize, minSize, lineHeightFactor } = useFullSize(props);
  const text = useRef<TextInstance>(null);
  const currentSize = useRef(fontSize);

  const shrinkToFit = useCallback(() => {
    const node = text.current as unknown as HTMLElement | null;
    if (!node) return;
    const setSize = (size: number) => {
      // Skip unchanged sizes: each change makes the browser lay out the whole page again.
      if (size === currentSize.current) return;
      currentSize.current = size;
      node.style.fontSize = `${size}px`;
      if (lineHeightFactor !== undefined) node.style.lineHeight = `${size * lineHeightFactor}px`;
    };
    let size = fontSize;
    setSize(size);
    while (size > minSize && isCutOff(node, maxLines === 1))
      setSize((size = Math.max(minSize, size - 1)));
  }, [fontSize, lineHeightFactor, maxLines, minSize]);

  useLayoutEffect(() => beforePaint(shrinkToFit));

  useEffect(() => {
    const parent = (text.current as unknown as HTMLElement | null)?.parentElement;
    if (!parent) return;
    let width: number | undefined;
    const observer = new ResizeObserver(() => {
      const previous = width;
      width = parent.clientWidth;
      if (previous !== undefined && previous !== width) shrinkToFit();
    });
    observer.observe(parent);
    return () => observer.disconnect();
  }, [shrinkToFit]);

  return (
    <Text
      {...rest}
      ref={text}
      {...headingRole({ isTitle, isHeading })}
      numberOfLines={maxLines}
      style={textStyle}
    />
  );
}
