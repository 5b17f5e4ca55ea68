import type { SvgDrawingProps } from './svg_drawing';

/**
 * Draws with the browser's own SVG elements. `react-native-svg`, which phones need, would only make the download
 * larger.
 */
export function SvgDrawing({ size, color, line, fill }: SvgDrawingProps) {
  return (
    <svg width={size} height={size} viewBox="0 0 24 24" fill="none" style={{ display: 'block' }}>
      {fill !== undefined && <path d={fill} fill={color} />}
      {line !== undefined && (
        <path
          d={line}
          stroke={color}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </svg>
  );
}
