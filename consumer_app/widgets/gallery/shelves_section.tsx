import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Product } from '../../model/product/product';
import { brandBlue } from '../../shared/app_colors';
import { ShelfController } from '../../shared/shelf_controller';
import { Shelf } from '../shelves/shelf';
import { ShelfOnboarding } from '../shelves/shelf_onboarding';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { AppText } from '../ui_library/text/app_text';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, fromProduct } from '../wine_item/wine_item_props';
import { GallerySection } from './gallery_section';

const wine = Product.fromJson({
  id: 20101,
  urlString: 'marisol-vega-garnacha-2023',
  name: 'Marisol Vega Old Bush Garnacha',
  header: 'Ripe raspberry, white pepper and not a splinter of oak',
  wineStyle: 'Fruity Red',
  listPrice: 13.99,
  customerPrice: 9.99,
  stockLevel: 1412,
  numberOfRatings: 2923,
  wouldBuyAgain: 2631,
  recommendationScore: 0.65,
  likeThis: 'like',
});

const vote = {
  onNoPressed: () => showSnackBar('No'),
  onYesPressed: () => showSnackBar('Yes'),
};

/** Gallery section: all kinds of wine items, and hints for new customers to swipe through. */
export function ShelvesSection() {
  const [controller] = useState(() => new ShelfController());
  const itemOptions = { coverHeight: 160, path: 'components' };
  return (
    <GallerySection title="Shelves">
      <Shelf
        controller={controller}
        dotColor={brandBlue}
        items={Object.values(WineItemType).map((itemType) => (
          <View key={itemType}>
            <AppText role="labelSmall">{itemType}</AppText>
            <WineItem {...fromProduct(wine, { ...itemOptions, itemType })} {...vote} quantity={2} />
          </View>
        ))}
      />
      <View style={styles.hints}>
        <ShelfOnboarding
          items={['Scan a label', 'Fill a case', 'Open a bottle'].map((hint) => (
            <AppText key={hint} role="displaySmall" style={styles.hint}>
              {hint}
            </AppText>
          ))}
        />
      </View>
    </GallerySection>
  );
}

const styles = StyleSheet.create({ hints: { height: 120 }, hint: { textAlign: 'center' } });
