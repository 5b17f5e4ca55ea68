import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { Case } from '../../model/product/case';
import type { Product } from '../../model/product/product';
import type { PromoResponse } from '../../model/promos/promo_response';
import { RouteService } from '../../services/route_service';
import { useIsTablet } from '../../shared/theme_context';
import { StaticComponent } from '../detail_page/static_component';
import { CaseCard } from '../product_cards/case_card';
import { CardForSale } from '../product_cards/card_for_sale';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { AppText } from '../ui_library/text/app_text';

/** Returns the texts of a landing page, and a card for each of its products. */
export const promoSections = ({
  heading,
  products,
  promotion,
  subHeading,
}: PromoResponse): ReactElement[] => [
  <Introduction key="introduction" heading={heading} subHeading={subHeading} />,
  ...products.map((item, index) => {
    const promo = promotion?.friendlyName;
    return item instanceof Case ? (
      <CaseOnOffer key={index} item={item} promo={promo} />
    ) : (
      <ProductOnOffer key={index} item={item} promo={promo} />
    );
  }),
];

function Introduction({ heading, subHeading }: Pick<PromoResponse, 'heading' | 'subHeading'>) {
  const isTablet = useIsTablet();
  return (
    <StaticComponent>
      <View style={styles.introduction}>
        {heading ? (
          <AppText role="displayMedium" isTitle style={isTablet && styles.largeHeading}>
            {heading}
          </AppText>
        ) : null}
        {subHeading ? (
          <AppText role="titleSmall" style={styles.subHeading}>
            {subHeading}
          </AppText>
        ) : null}
      </View>
    </StaticComponent>
  );
}

interface OnOffer<Item> {
  item: Item;
  /** The promotion's name, for analytics. */
  promo: string | undefined;
}

function ProductOnOffer({ item, promo }: OnOffer<Product>) {
  const { name: product, urlString = '' } = item;
  const eventProperties = () => ({ product, product_url: urlString });
  const path = 'promo_page_product_detail';
  return (
    <CardForSale
      product={item}
      inList
      path={path}
      eventName="view_promo_product_page"
      eventProperties={eventProperties}
      onTap={() =>
        RouteService.instance().routeToProductDetail(urlString, path, true, {
          eventProperties: () => ({ ...eventProperties(), promo }),
        })
      }
    />
  );
}

function CaseOnOffer({ item, promo }: OnOffer<Case>) {
  const { name, urlString = '' } = item;
  const path = 'promo_page_case_detail';
  return (
    <CaseCard
      product={item}
      inList
      path={path}
      eventName="view_promo_case_page"
      eventProperties={() => ({ product: name, product_url: urlString })}
      confirmationType={ConfirmationType.topSheet}
      onTap={() =>
        RouteService.instance().routeToCaseDetail(urlString, path, {
          eventProperties: () => ({ case: name, case_url: urlString, promo }),
        })
      }
    />
  );
}

const styles = StyleSheet.create({
  introduction: { gap: 16, paddingVertical: 24, marginBottom: 16 },
  largeHeading: { fontSize: 35 },
  subHeading: { color: 'black', fontFamily: fonts.roboto },
});
