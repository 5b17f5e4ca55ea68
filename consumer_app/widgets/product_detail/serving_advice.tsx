import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import type { Product } from '../../model/product/product';
import { FormatService } from '../../services/format_service';
import { ImageService } from '../../services/image_service';
import { NotificationService } from '../../services/notification_service';
import { separatorGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { useIsTablet } from '../../shared/theme_context';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { servingTexts as texts } from '../../strings/uk/wine_page_texts';
import { Linkify } from '../linkify/linkify_text';
import { CoverImage } from '../pictures/cover_image';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { adviceLayout } from './advice_layout';
import { AllergyAdvice } from './allergy_advice';

const openExternally = (url: string) => void NotificationService.instance().handleExternalUrl(url);

/** Advice on ageing, serving, food and allergies, around the picture of the bottle. */
export function ServingAdvice({ product, bloc }: { product: Product; bloc: ProductDetailBloc }) {
  useBlocState(bloc);
  const isTablet = useIsTablet();
  const hasLargeText = useHasLargeText();
  const { allergyAdvice } = bloc;
  const {
    formattedAgeingAdvice: ageing,
    formattedLocalFoodMatch: food,
    formattedServingAdvice: serving,
    urlString = '',
  } = product;
  const hasAllergyText = allergyAdvice !== undefined;
  // Products such as vouchers have no advice.
  if (!ageing && !serving && !food && !hasAllergyText) return null;

  const layout = adviceLayout({ ageing, serving, food, hasAllergyText, isTablet });
  const parts = [
    { isBelow: false, view: <Advice key="ageing" title={texts.ageing} text={ageing} /> },
    {
      isBelow: layout.isServingBelow,
      view: <Advice key="serving" title={texts.serving} text={serving} />,
    },
    {
      isBelow: layout.isFoodBelow,
      view: (
        <Advice key="food" title={texts.localFoodMatch} text={food}>
          <Linkify text={food} humanize={false} />
        </Advice>
      ),
    },
    {
      isBelow: layout.isAllergyBelow,
      view: hasAllergyText ? (
        <Advice key="allergy" title={productPageTexts.allergyAdvice} text={allergyAdvice}>
          <Linkify
            text={FormatService.instance().formatHtml(allergyAdvice)}
            humanize={false}
            onOpen={openExternally}
          />
        </Advice>
      ) : (
        <AllergyAdvice key="allergens" bloc={bloc} />
      ),
    },
  ];
  const adviceViews = (isBelow: boolean) =>
    parts.filter((part) => part.isBelow === isBelow).map(({ view }) => view);
  return (
    <View style={styles.panel}>
      <View style={hasLargeText ? styles.texts : styles.row}>
        <View style={[styles.texts, !hasLargeText && styles.column]}>{adviceViews(false)}</View>
        <View style={[styles.bottle, !hasLargeText && styles.atEdge]}>
          <CoverImage url={ImageService.instance().productBottle(urlString)} fit="contain" />
        </View>
      </View>
      {adviceViews(true)}
    </View>
  );
}

const Advice = ({
  title,
  text,
  children = <AppText>{text}</AppText>,
}: {
  title: string;
  text: string;
  children?: ReactNode;
}) =>
  text === '' ? null : (
    <View style={styles.advice}>
      <AppText role="headlineMedium">{title}</AppText>
      {children}
    </View>
  );

const styles = StyleSheet.create({
  panel: {
    gap: 16,
    marginVertical: 16,
    padding: 16,
    borderRadius: 6,
    backgroundColor: separatorGrey,
  },
  row: { flexDirection: 'row', gap: 16 },
  texts: { gap: 16 },
  column: { flex: 2 },
  bottle: { minHeight: 176 },
  atEdge: { flex: 1 },
  advice: { gap: 4 },
});
