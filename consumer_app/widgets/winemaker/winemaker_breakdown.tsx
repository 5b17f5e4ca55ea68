import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Maker } from '../../model/product/maker';
import { makerRoutes } from '../../routes/maker_routes';
import { afterFrame } from '../../shared/after_frame';
import { brandBlue } from '../../shared/app_colors';
import { makerTexts as texts } from '../../strings/uk/maker_texts';
import { fill } from '../../shared/fill';
import { useNavigator } from '../navigation/page_context';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { WinemakerWineCard } from './winemaker_wine_card';
import { winesOf } from './wines_of_maker';

const maxWines = 3;

/** The first few wines of a winemaker. If there are more, a button opens the whole list. */
export function WinemakerBreakdown({ maker }: { maker: Maker }) {
  const navigator = useNavigator();
  const { familiarName: firstName, name, urlString } = maker;
  const products = winesOf(maker) ?? [];
  // Render only one wine at first, so that the page opens faster. On most screens, the others are below the edge.
  const [renderedCount, setRenderedCount] = useState(1);
  useEffect(() => afterFrame(() => setRenderedCount(maxWines)), []);
  return (
    <View style={styles.section}>
      <AppText role="headlineMedium" isHeading>
        {fill(texts.winesOf, { maker: firstName })}
      </AppText>
      {products.slice(0, renderedCount).map((product, index) => (
        <WinemakerWineCard
          key={product.urlString ?? index}
          product={product}
          path="winemaker_detail_page/breakdown"
        />
      ))}
      {products.length > maxWines && (
        <CustomButton
          type={ButtonType.secondary}
          color={brandBlue}
          eventName="view_all_winemaker_wines"
          eventProperties={() => ({ winemaker: name, winemaker_url: urlString })}
          onPressed={() => void navigator.push(makerRoutes.allWines, { firstName, products })}
          style={styles.all}
        >
          <AutoSizeText>{fill(texts.viewAllWinesOf, { maker: firstName })}</AutoSizeText>
        </CustomButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 24 }, all: { marginTop: -8 } });
