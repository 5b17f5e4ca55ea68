import { StyleSheet, View } from 'react-native';
import type { WineStyleBreakdown } from '../../model/product/wine_style_breakdown';
import { ProductService } from '../../services/product_service';
import { AppColors } from '../../shared/app_colors';
import { useTheme } from '../../shared/theme_context';

/** Shows the proportions of wine styles as bands of colour. */
export function StylesIndicator({ styles }: { styles: readonly WineStyleBreakdown[] | undefined }) {
  const theme = useTheme();
  if (!styles) return null;
  return (
    <View style={[layout.row, { backgroundColor: theme.colors.background }]}>
      {ProductService.instance()
        .groupWineStyles(styles)
        .map(({ style, count }) => (
          <View
            key={style}
            style={{ flex: count, backgroundColor: AppColors.colorByStyle[style] }}
          />
        ))}
    </View>
  );
}

const layout = StyleSheet.create({
  row: { position: 'absolute', inset: 0, flexDirection: 'row' },
});
