import type { ComponentProps } from 'react';
import type { TextStyle } from 'react-native';
import type { Product } from '../../model/product/product';
import { strings } from '../../services/string_service';
import { brandBlue, textGrey } from '../../shared/app_colors';
import { useIsTablet } from '../../shared/theme_context';
import { fill } from '../../shared/fill';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useTextBounds } from '../ui_library/text/text_bounds';
import { fonts } from '../../app_theme_data';

/** The name at the top of a card. */
export function CardTitle(props: Omit<ComponentProps<typeof AutoSizeText>, 'style'>) {
  const isTablet = useIsTablet();
  const { width } = useTextBounds();
  return (
    <AutoSizeText
      role="headlineMedium"
      // On the smallest phones, three lines are too few for long names.
      maxLines={width < 140 ? 4 : 3}
      {...props}
      style={isTablet && { fontSize: 20 }}
    />
  );
}

export const ProductName = ({ name }: { name: string | undefined }) => (
  <CardTitle>{name}</CardTitle>
);

export const ProductWinemakerName = ({ name }: { name: string }) => (
  <AutoSizeText
    role="headlineMedium"
    style={{ fontFamily: fonts.montserrat, fontSize: 16, color: textGrey }}
  >
    {fill(strings.cards.byWinemaker, { name })}
  </AutoSizeText>
);

export const ProductHeader = ({ header }: { header: string }) => (
  <AutoSizeText maxLines={2}>{header}</AutoSizeText>
);

/** Shows how well a wine suits the customer, in percent. Renders nothing if that is unknown. */
export function PercentageMatch({ product }: { product: Product }) {
  return product.percentageMatch === '?' ? null : (
    <MatchText product={product} style={{ color: brandBlue }} />
  );
}

export const MatchText = ({ product, style }: { product: Product; style?: TextStyle }) => (
  <AutoSizeText role="titleMedium" minFontSize={10} style={style}>
    {fill(strings.cards.match, { percentage: product.percentageMatch })}
  </AutoSizeText>
);

/** The product's name. Tablets also show the winemaker and a short description. */
export function ProductTexts({ product }: { product: Product }) {
  const isTablet = useIsTablet();
  const winemaker = product.winemakerName?.trim();
  const header = product.formattedHeader;
  return (
    <>
      <ProductName name={product.name} />
      {isTablet && winemaker && <ProductWinemakerName name={winemaker} />}
      {isTablet && header !== '' && <ProductHeader header={header} />}
    </>
  );
}
