import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { Product } from '../../model/product/product';
import { brandBlue, separatorGrey } from '../../shared/app_colors';
import { useIsTablet } from '../../shared/theme_context';
import { servingTexts as texts } from '../../strings/uk/wine_page_texts';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText, useTextBounds } from '../ui_library/text/text_bounds';
import { labelSize } from './label_size';

interface Characteristic {
  readonly icon: IconName;
  readonly label: string;
}

const gap = 16;

function characteristicsOf(product: Product): Characteristic[] {
  const { bottleSizeDesc, country, formattedAlcoholPercentage, location, wineGrape } = product;
  const tiles: { icon: IconName; label: string | undefined }[] = [
    { icon: 'grape', label: wineGrape },
    { icon: 'country', label: country && location },
    { icon: 'serving', label: bottleSizeDesc },
    { icon: 'alcoholicContent', label: formattedAlcoholPercentage },
    { icon: 'vegetarian', label: product.vegetarian ? texts.vegetarian : '' },
    { icon: 'vegan', label: product.vegan ? texts.vegan : '' },
  ];
  return tiles.flatMap(({ icon, label }) => (label ? { icon, label } : []));
}

/** Shows facts about a product as icons with labels, such as its grape and country. */
export function Characteristics({ product }: { product: Product }) {
  const isTablet = useIsTablet();
  const hasLargeText = useHasLargeText();
  const { width: availableWidth } = useTextBounds();
  const { fontScale } = useWindowDimensions();
  const characteristics = characteristicsOf(product);
  if (characteristics.length === 0) return null;
  if (hasLargeText) {
    return (
      <View style={styles.list}>
        {characteristics.map(({ icon, label }) => (
          <View key={icon} style={styles.line}>
            <AppIcon name={icon} size={32} color={brandBlue} />
            <AppText style={styles.beside}>{label}</AppText>
          </View>
        ))}
      </View>
    );
  }
  const perRow = isTablet ? 6 : 3;
  const width = Math.floor((availableWidth - (perRow - 1) * gap) / perRow);
  const fontSizeFor = (labels: string[]) => labelSize(labels, { width, fontScale });
  // The font size of the label with the country and region, which can be long. The other labels have their own size, so
  // that they stay larger.
  const countryFontSize = fontSizeFor(
    characteristics.flatMap(({ icon, label }) => (icon === 'country' ? label : [])),
  );
  const otherFontSize = fontSizeFor(
    characteristics.flatMap(({ icon, label }) => (icon === 'country' ? [] : label)),
  );
  return (
    <View style={styles.grid}>
      {characteristics.map(({ icon, label }) => {
        const fontSize = icon === 'country' ? countryFontSize : otherFontSize;
        return (
          <View key={icon} style={[styles.tile, { width }]}>
            <View style={styles.square}>
              <AppIcon name={icon} size={width * 0.45} color={brandBlue} />
            </View>
            <AppText
              allowFontScaling={false}
              numberOfLines={3}
              style={[styles.label, { fontSize, lineHeight: fontSize * 1.2 }]}
            >
              {label}
            </AppText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: gap, rowGap: 8 },
  // The aspect ratio leaves space for a square icon with three lines of text below it.
  tile: { aspectRatio: 0.6, gap: 8 },
  square: {
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: separatorGrey,
  },
  label: { textAlign: 'center' },
  list: { gap: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  beside: { flex: 1 },
});
