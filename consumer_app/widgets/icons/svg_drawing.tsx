import Svg, { Path } from 'react-native-svg';

export interface SvgDrawingProps {
  /** The width and height in points, or in percent of the parent. */
  size: number | `${number}%`;
  color: string;
  line?: string | undefined;
  fill?: string | undefined;
}

export function SvgDrawing({ size, color, line, fill }: SvgDrawingProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      {fill !== undefined && <Path d={fill} fill={color} />}
      {line !== undefined && (
        <Path
          d={line}
          stroke={color}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Svg>
  );
}
