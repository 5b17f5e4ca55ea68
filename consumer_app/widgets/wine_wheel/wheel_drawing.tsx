import { StyleSheet } from 'react-native';
import Svg, { Circle, G, Path, Text as SvgText } from 'react-native-svg';
import { fonts } from '../../app_theme_data';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { AppColors, darkGrey, separatorGrey } from '../../shared/app_colors';
import { wineWheelTexts } from '../../strings/uk/wine_wheel_texts';
import { divider, pointAt, radius, stylesOnWheel, wedge, wheelWidth } from './wheel_geometry';
import { colorsOf } from './wheel_opinions';
import type { WheelOpinions } from './wheel_opinions';

/** The space around the wheel for the dot on its rim. Without it, the dot would be cut off. */
const margin = 20;
const drawingWidth = wheelWidth + 2 * margin;

const { other, reds, whites } = wineWheelTexts.groups;

/**
 * The names of the style groups, each centred on its group. Those in the lower half are turned around, so that they
 * aren't upside down.
 */
const labels = [
  { text: other, segments: 0.5, rotation: -72 },
  { text: reds, segments: 3.5, rotation: 36 },
  { text: whites, segments: 7, rotation: -18 },
];

/** The borders between the three groups of styles. Each is the number of segments clockwise from 3 o'clock. */
const groupBorders = [5, 2, 9];

interface WheelDrawingProps {
  size: number;
  opinions: WheelOpinions;
  /** The style to outline and to mark with a dot on the rim. */
  highlight?: WineStyle | undefined;
  onTap?: ((style: WineStyle) => void) | undefined;
}

/** Draws the wheel, layer by layer. The buttons for screen readers are in `WineWheel`. */
export function WheelDrawing({ size, opinions, highlight, onTap }: WheelDrawingProps) {
  const line = 1 / size;
  const rings = [
    { distance: radius.middle, ring: 'middle' as const },
    { distance: radius.inner, ring: 'inner' as const },
  ];
  return (
    <Svg
      width={drawingWidth * size}
      height={drawingWidth * size}
      viewBox={`${-drawingWidth / 2} ${-drawingWidth / 2} ${drawingWidth} ${drawingWidth}`}
      style={[styles.drawing, { top: -margin * size, left: -margin * size }]}
    >
      <Circle r={radius.outer} fill="white" stroke={separatorGrey} strokeWidth={2 * line} />
      <Circle r={radius.middle} fill="white" stroke={separatorGrey} strokeWidth={2 * line} />
      {rings.map(({ distance, ring }) => (
        <G key={ring}>
          {ring === 'inner' && <Circle r={distance + line} fill="white" />}
          {stylesOnWheel.map((style, position) => (
            <Path
              key={style}
              d={wedge(distance, position)}
              fill={colorsOf(opinions, style)[ring]}
              {...(onTap && { onPress: () => onTap(style) })}
            />
          ))}
        </G>
      ))}
      {groupBorders.map((segments) => (
        <Path key={segments} d={divider(segments)} stroke={separatorGrey} strokeWidth={line} />
      ))}
      {labels.map(({ text, segments, rotation }) => {
        const { x, y } = pointAt((radius.outer + radius.middle) / 2, segments);
        return (
          <SvgText
            key={text}
            transform={`translate(${x} ${y}) rotate(${rotation})`}
            y={5}
            textAnchor="middle"
            fontFamily={fonts.montserratBold}
            fontSize={14}
            fill={darkGrey}
          >
            {text}
          </SvgText>
        );
      })}
      {highlight && <Highlight style={highlight} line={line} />}
    </Svg>
  );
}

/** Returns the centre of the dot that marks a style. `WineWheel` places an icon there. */
export const dotCentreOf = (style: WineStyle) =>
  pointAt(radius.outer, stylesOnWheel.indexOf(style) + 0.5);

function Highlight({ style, line }: { style: WineStyle; line: number }) {
  const { x, y } = dotCentreOf(style);
  const color = AppColors.colorByStyle[style];
  const outline = wedge(radius.outer, stylesOnWheel.indexOf(style), { isFull: true });
  return (
    <>
      <Path d={outline} fill="none" stroke={color} strokeWidth={4 * line} strokeLinejoin="round" />
      <Circle cx={x} cy={y} r={25} fill={color} />
    </>
  );
}

const styles = StyleSheet.create({ drawing: { position: 'absolute' } });
