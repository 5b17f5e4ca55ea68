import { StyleSheet, View } from 'react-native';
import type { Product } from '../model/product/product';
import { makerTexts } from '../strings/uk/maker_texts';
import { fill } from '../shared/fill';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { WinemakerWineCard } from '../widgets/winemaker/winemaker_wine_card';

const renderWine = (product: Product) => (
  <View style={styles.card}>
    <WinemakerWineCard product={product} path="winemaker_detail_page/all_wines" />
  </View>
);

const keyOf = ({ urlString }: Product, index: number) => urlString ?? String(index);

const nothingMore = () => {};

export const AllWinemakerWines = ({
  firstName,
  products,
}: {
  firstName: string;
  products: readonly Product[];
}) => (
  <ListPage
    title={fill(makerTexts.allWinesOf, { maker: firstName })}
    list={{ items: products, hasMore: false, hasFailed: false }}
    onLoad={nothingMore}
    renderItem={renderWine}
    keyOf={keyOf}
    version={0}
    skeleton={<></>}
  />
);

const styles = StyleSheet.create({ card: { paddingBottom: 24 } });
