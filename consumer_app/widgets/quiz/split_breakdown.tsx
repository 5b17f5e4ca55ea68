import { StyleSheet, View } from 'react-native';
import type { FlatProfile } from '../../model/wine_profile/flat_profile';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { LikeThis } from '../../model/product/like_this';
import { helpRoutes } from '../../routes/help_routes';
import { splitForTaste } from '../../services/quiz/taste_split';
import type { SplitRow, TasteSplit } from '../../services/quiz/taste_split';
import { AppColors } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { tasteSplitTexts as texts } from '../../strings/uk/quiz_results_texts';
import { customerProvider } from '../../top_level_providers';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { useNavigator } from '../navigation/page_context';
import { AppText } from '../ui_library/text/app_text';
import { InlineLink } from '../ui_library/text/inline_link';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { EmphasisedText } from './emphasised_text';

const icons: Readonly<Record<LikeThis, IconName>> = {
  [LikeThis.Like]: 'tick',
  [LikeThis.Dislike]: 'cross',
  [LikeThis.Maybe]: 'maybe',
};

/** Explains which wine styles a case for this taste would contain, and which it wouldn't. */
export function SplitBreakdown({ taste }: { taste: FlatProfile }) {
  const firstName = useProvider(customerProvider)?.firstName;
  const { heading, help, rows } = splitForTaste(taste, firstName);
  return (
    <View style={styles.column}>
      <AppText role="displaySmall" isHeading>
        {heading}
      </AppText>
      {help && <Help {...help} />}
      {rows.map((row) => (
        <SplitBreakdownRow key={row.title} {...row} />
      ))}
    </View>
  );
}

function Help({ text, path }: NonNullable<TasteSplit['help']>) {
  const navigator = useNavigator();
  return (
    <AppText>
      {text}
      <InlineLink
        words={texts.here}
        onPress={() => void navigator.push(helpRoutes.contactUs, { path })}
      />
    </AppText>
  );
}

function SplitBreakdownRow({ opinion, styles: wineStyles, text, title }: SplitRow) {
  const isStacked = useHasLargeText();
  const color = wineStyles.map((style) => AppColors.colorByStyle[style]);
  return (
    <View style={isStacked ? styles.stack : styles.row}>
      <StyleCircles wineStyles={wineStyles} icon={icons[opinion]} isStacked={isStacked} />
      <View style={[styles.texts, !isStacked && styles.rest]}>
        <EmphasisedText role="headlineMedium" color={color}>
          {title}
        </EmphasisedText>
        <EmphasisedText color={color}>{text}</EmphasisedText>
      </View>
    </View>
  );
}

/** Overlapping circles, one for each wine style. The first circle covers the next. */
const StyleCircles = ({
  wineStyles,
  icon,
  isStacked,
}: {
  wineStyles: readonly WineStyle[];
  icon: IconName;
  isStacked: boolean;
}) => (
  <View aria-hidden style={styles.circles}>
    {wineStyles
      .map((style, index) => {
        // Centres one or two circles in the space for three. With large text, the text is below the circles, so both
        // start at the left.
        const indent = isStacked ? 0 : (maxCircles - wineStyles.length) / 2;
        const left = (indent + index) * distance;
        const backgroundColor = AppColors.colorByStyle[style];
        return (
          <View key={style} style={[styles.circle, { left, backgroundColor }]}>
            <AppIcon name={icon} size={24} color="white" />
          </View>
        );
      })
      .reverse()}
  </View>
);

const maxCircles = 3;
const distance = 11;
const diameter = 36;

const styles = StyleSheet.create({
  column: { gap: 24 },
  row: { flexDirection: 'row' },
  stack: { gap: 8 },
  texts: { gap: 8 },
  rest: { flex: 1 },
  circles: { width: 80, height: diameter },
  circle: {
    position: 'absolute',
    width: diameter,
    height: diameter,
    borderRadius: diameter / 2,
    borderWidth: 1,
    borderColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
