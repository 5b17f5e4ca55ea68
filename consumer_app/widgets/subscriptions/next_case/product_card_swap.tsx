import { StyleSheet, View } from 'react-native';
import type { Product } from '../../../model/product/product';
import { FormatService } from '../../../services/format_service';
import { WineStyleService } from '../../../services/wine_style_service';
import { AppColors, brandBlue } from '../../../shared/app_colors';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { useIsTablet } from '../../../shared/theme_context';
import { nextCaseTexts } from '../../../strings/uk/next_case_texts';
import { sharedTexts } from '../../../strings/uk/shared_texts';
import { AppIcon } from '../../icons/app_icon';
import { BottomRow, CardColumn } from '../../product_cards/card_layout';
import { ProductName, ProductWinemakerName } from '../../product_cards/card_texts';
import { ProductCard } from '../../product_cards/product_card';
import { ProductCardType } from '../../product_cards/product_card_type';
import { ButtonSize, ButtonType, ConfirmationType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { AppText } from '../../ui_library/text/app_text';
import { AutoSizeText } from '../../ui_library/text/auto_size_text';

interface SwapProps {
  product: Product;
  /** `undefined` for the bottle that is already in the case. */
  onSwap: (() => void) | undefined;
}

const path = 'eventPath';

/**
 * A wine in the list of replacements for a bottle. Its card and its page have a "Swap" button, unless it is the bottle
 * to replace.
 */
export const ProductCardSwap = ({ product, onSwap }: SwapProps) => (
  <View style={styles.card}>
    <ProductCard
      product={product}
      type={ProductCardType.Order}
      tappable
      showTapHighlight
      showWineStyle
      path={path}
      confirmationType={ConfirmationType.snackBar}
      actions={<Actions product={product} onSwap={onSwap} />}
      {...(onSwap && { footerButton: <PageButton product={product} onSwap={onSwap} /> })}
    />
  </View>
);

/** The "Swap" button on the page of the wine. Closes that page before the swap. */
const PageButton = ({ product, onSwap }: SwapProps) => (
  <CustomButton
    type={ButtonType.primary}
    eventName="tap_swap_button"
    eventProperties={() => propertiesOf(product, `${path}/product_detail_page`)}
    onPressed={() => {
      rootNavigator.pop();
      onSwap?.();
    }}
  >
    {sharedTexts.swap}
  </CustomButton>
);

const propertiesOf = ({ name, urlString }: Product, eventPath: string) => ({
  path: eventPath,
  product: name,
  product_url: urlString,
});

function Actions({ product, onSwap }: SwapProps) {
  const isTablet = useIsTablet();
  const { listPrice, name, wineStyle, winemakerName } = product;
  const styleService = WineStyleService.instance();
  const style = wineStyle === undefined ? undefined : styleService.styleFromParam(wineStyle);
  return (
    <CardColumn
      texts={
        <>
          {name ? <ProductName name={name} /> : null}
          {isTablet && winemakerName ? <ProductWinemakerName name={winemakerName} /> : null}
          {style && (
            <AutoSizeText minFontSize={12} style={{ color: AppColors.colorByStyle[style] }}>
              {styleService.displayName(style)}
            </AutoSizeText>
          )}
        </>
      }
      bottomRow={
        <BottomRow
          text={
            listPrice !== undefined && (
              <AppText>{FormatService.instance().currencyFormatter.format(listPrice)}</AppText>
            )
          }
          control={
            onSwap ? (
              <CustomButton
                type={ButtonType.primary}
                size={ButtonSize.smallest}
                eventName="swap_product"
                eventProperties={() => propertiesOf(product, path)}
                onPressed={onSwap}
                accessibilityLabel={`${sharedTexts.swap} ${name ?? ''}`}
                style={styles.button}
              >
                {sharedTexts.swap}
              </CustomButton>
            ) : (
              <View
                accessible
                role="img"
                aria-label={nextCaseTexts.inYourCase}
                style={[styles.button, styles.tick]}
              >
                <AppIcon name="tick" color={brandBlue} />
              </View>
            )
          }
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 24 },
  button: { minWidth: 72 },
  tick: {
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 3,
    borderColor: brandBlue,
  },
});
