import { Pressable, StyleSheet, View } from 'react-native';
import type { LikeThis } from '../../model/product/like_this';
import type { WineProfile } from '../../model/wine_profile/wine_profile';
import { WineStyle } from '../../model/wine_profile/wine_style';
import { ProductService } from '../../services/product_service';
import { argb } from '../../shared/app_colors';
import { AssetPicture } from '../icons/asset_picture';
import { useStyleSheetOpener } from './use_style_sheet_opener';
import type { StyleSheetOptions } from './use_style_sheet_opener';
import { WheelDrawing, dotCentreOf } from './wheel_drawing';
import { pointAt, radius, stylesOnWheel, wheelWidth } from './wheel_geometry';
import { opinionText, scoreOf, wheelText } from './wheel_opinions';

interface WineWheelProps extends StyleSheetOptions {
  /** The ratings to show. If `undefined`, no style is rated. */
  wineProfile: WineProfile | undefined;
  /** The scale of the wheel. At 1, the wheel is 360 points wide. */
  size: number;
  /** If false, taps on a style do nothing. By default, they open its description. */
  enableInteraction?: boolean;
  /**
   * Hides the wheel from screen readers. Set this if a text beside the wheel says the same. Only works if
   * `enableInteraction` is false.
   */
  isDecoration?: boolean;
  /**
   * The style to emphasise. `fillStyle` colours its whole segment, and `showHighlight` marks it with an outline and a
   * dot.
   */
  wineStyle?: WineStyle | undefined;
  fillStyle?: boolean;
  showHighlight?: boolean;
  /**
   * How well a certain wine of the marked style suits the customer. Determines the icon on the dot, unless `fillStyle`
   * is set.
   */
  score?: number | undefined;
  likeThis?: LikeThis | undefined;
}

const iconSize = 24;
const maxButtonSize = 44;

/** Shows a customer's opinion of the ten wine styles. The more they like one, the more of its segment is coloured. */
export function WineWheel(props: WineWheelProps) {
  const { enableInteraction = true, fillStyle = false, isDecoration, size, wineStyle } = props;
  const openSheet = useStyleSheetOpener(props);
  const isMarked = props.showHighlight && wineStyle && wineStyle !== WineStyle.NonWine;
  const highlight = isMarked ? wineStyle : undefined;
  const open = (style: WineStyle) => openSheet(style, scoreOf(props, style) ?? 0);
  // The buttons shrink with the wheel, or they would overlap on a small one.
  const buttonSize = Math.min(maxButtonSize, 58 * size);
  const centreSize = 2 * radius.centre * size;
  const squareAt = ({ x, y }: { x: number; y: number }, width: number) => ({
    width,
    height: width,
    left: (wheelWidth / 2 + x) * size - width / 2,
    top: (wheelWidth / 2 + y) * size - width / 2,
  });
  const pictureProps = isDecoration
    ? { 'aria-hidden': true }
    : { accessible: true, role: 'img' as const, 'aria-label': wheelText(props) };

  return (
    <View
      {...(!enableInteraction && pictureProps)}
      style={[
        { width: wheelWidth * size, height: wheelWidth * size },
        !enableInteraction && styles.still,
      ]}
    >
      <View aria-hidden importantForAccessibility="no-hide-descendants">
        <WheelDrawing
          size={size}
          opinions={props}
          highlight={highlight}
          onTap={enableInteraction ? open : undefined}
        />
      </View>
      {enableInteraction &&
        stylesOnWheel.map((style, position) => (
          <Pressable
            key={style}
            role="button"
            aria-label={opinionText(props, style)}
            onPress={() => open(style)}
            style={[styles.button, squareAt(pointAt(100, position + 0.5), buttonSize)]}
          />
        ))}
      <View style={[styles.centre, squareAt({ x: 0, y: 0 }, centreSize)]} />
      {highlight && (
        <View style={[styles.icon, squareAt(dotCentreOf(highlight), iconSize * size)]}>
          <AssetPicture
            name={ProductService.getLikeThisIconFromScore(
              fillStyle ? undefined : props.score,
              props.likeThis,
            )}
            height={iconSize * size}
            color="white"
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  button: { position: 'absolute', borderRadius: 22 },
  centre: {
    position: 'absolute',
    borderRadius: 999,
    backgroundColor: 'white',
    boxShadow: `0px 0px 5px ${argb(0x66000000)}`,
  },
  icon: { position: 'absolute', pointerEvents: 'none' },
});
