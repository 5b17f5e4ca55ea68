import type { ReactNode } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { TextStyle } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { Product } from '../../model/product/product';
import type { CompetitorProduct } from '../../model/product/product_detail_response';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { alertRed, brandBlue } from '../../shared/app_colors';
import { AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import { ProductButton } from '../add_to_basket/product_button';
import { AppIcon } from '../icons/app_icon';
import { CompetitorPricingSheet } from '../product_detail/competitor_pricing_sheet';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { AutoSizeLine } from '../ui_library/text/auto_size_line';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { priceRows } from './price_rows';
import type { PriceRow } from './price_rows';
import { StaticComponent } from './static_component';
import { productPageTexts as texts } from '../../strings/uk/product_page_texts';

/** The smallest font size for the prices. It is small, because narrow phones have little space beside the button. */
const minTextSize = 9;

export interface AbstractProductFooterProps {
  product: AbstractProduct;
  /** Other shops' prices for the same wine. */
  competitorProducts?: readonly CompetitorProduct[] | undefined;
  /** The footer's location in the app, for analytics. */
  path: string;
  eventProperties?: (() => EventProperties) | undefined;
  /** Shown instead of the button that buys the item. */
  button?: ReactNode;
}

/** The prices of an item, and the button that buys it. */
export function AbstractProductFooter({
  product,
  competitorProducts = [],
  path,
  eventProperties,
  button = (
    <ProductButton
      product={product}
      buttonType={AddToBasketButtonType.large}
      path={path}
      text={strings.add}
      eventProperties={eventProperties}
    />
  ),
}: AbstractProductFooterProps) {
  const rows = priceRows(product, useWindowDimensions());
  const isStacked = useHasLargeText();
  const half = !isStacked && styles.half;
  const hasSaving = rows.some(({ kind }) => kind === 'saving');

  const comparePrices = () => {
    if (!(product instanceof Product)) return;
    HeapService.instance().track('view_competitor_pricing_bottom_sheet', {
      properties: () => ({ product: product.name, product_url: product.urlString }),
    });
    void showVariableModalBottomSheet(() => (
      <CompetitorPricingSheet product={product} competitorProducts={competitorProducts} />
    ));
  };

  return (
    <StaticComponent>
      <View style={isStacked ? styles.stack : styles.halves}>
        <View style={half}>
          {rows.map((row) => (
            <PriceLine
              key={row.kind}
              row={row}
              style={row.kind === 'market' && hasSaving ? styles.previousPrice : styles[row.kind]}
              onHelp={
                row.kind === 'market' && competitorProducts.length > 0 ? comparePrices : undefined
              }
            />
          ))}
        </View>
        <View style={[half, styles.button]}>{button}</View>
      </View>
    </StaticComponent>
  );
}

function PriceLine({
  row: { label, value },
  style,
  onHelp,
}: {
  row: PriceRow;
  style: TextStyle;
  onHelp?: (() => void) | undefined;
}) {
  return (
    <View style={styles.line}>
      <AutoSizeLine
        label={label.trim()}
        labelSuffix={
          onHelp && (
            <PressableSurface
              role="button"
              aria-label={texts.aboutMarketPrice}
              onPress={onHelp}
              slop={13}
            >
              <AppIcon name="help" size={18} color={brandBlue} />
            </PressableSurface>
          )
        }
        amount={value}
        role="headlineMedium"
        style={style}
        minFontSize={minTextSize}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stack: { gap: 8 },
  half: { flex: 1 },
  button: { minHeight: 60, justifyContent: 'center' },
  line: { marginBottom: 4 },
  market: { fontSize: 16 },
  previousPrice: { fontFamily: fonts.montserrat, fontSize: 12 },
  member: {},
  saving: { fontSize: 16, color: alertRed },
});
