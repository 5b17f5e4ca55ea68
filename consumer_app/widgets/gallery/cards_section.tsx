import { ScrollView, StyleSheet, View } from 'react-native';
import { AppThemeData } from '../../app_theme_data';
import { GroupEventFetch } from '../../blocs/events/bloc_group_event';
import { GroupBloc } from '../../blocs/group_bloc';
import { Case } from '../../model/product/case';
import { Maker } from '../../model/product/maker';
import { Product } from '../../model/product/product';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { DeviceType } from '../../shared/device_type';
import { ThemeContext } from '../../shared/theme_context';
import { AppText } from '../ui_library/text/app_text';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { TextLink } from '../ui_library/text/text_link';
import { GroupCard } from '../groups/group_card';
import { CaseCard } from '../product_cards/case_card';
import { MakerCard } from '../product_cards/maker_card';
import { CardForSale } from '../product_cards/card_for_sale';
import { ProductCard } from '../product_cards/product_card';
import { ProductCardInThisCase } from '../product_cards/product_card_in_this_case';
import { ProductCardType } from '../product_cards/product_card_type';

const path = 'components';

const wine = Product.fromJson({
  id: 20101,
  urlString: 'marisol-vega-garnacha-2023',
  name: 'Marisol Vega Old Bush Garnacha',
  header: 'Ripe raspberry, white pepper and not a splinter of oak',
  winemakerName: 'Marisol Vega',
  wineStyle: 'Fruity Red',
  customerPrice: 9.99,
  sorvinPrice: 9.99,
  stockLevel: 1412,
  numberOfRatings: 2923,
  wouldBuyAgain: 2631,
  recommendationScore: 0.65,
  likeThis: 'like',
});

const lastBottle = Product.fromJson({
  ...wine.toJson(),
  urlString: 'wine-one-left',
  name: 'Iker Zubialdea Gran Reserva Four Brothers',
  winemakerName: 'Iker Zubialdea',
  wineStyle: 'Smooth Red',
  customerPrice: 25.99,
  stockLevel: 1,
});

const soldOut = Product.fromJson({
  ...wine.toJson(),
  urlString: 'wine-sold-out',
  name: 'Sandro Belcolletti Nebbiolo Stella',
  winemakerName: 'Sandro Belcolletti',
  customerPrice: 28.99,
  stockLevel: 0,
});

const beer = Product.fromJson({
  id: 20300,
  urlString: 'beer-pale-ale',
  name: 'Harbour Lantern Pale Ale',
  winemakerName: 'Harbour Lantern',
  productType: 'beer',
  customerPrice: 2.49,
  stockLevel: 96,
});

const wineCase = Case.fromJson({
  id: 40107,
  urlString: 'case-free-and-special-delivery',
  name: 'The Last-Minute Party Dozen',
  header: 'Bubbles first, questions later',
  wineStyles: 'Sparkling, Sparkling, Rose, Fruity Red, Crisp White',
  caseSize: '12 bottles',
  customerPrice: 119.88,
  stockLevel: 129,
  freeDelivery: true,
  specialDelivery: true,
});

const maker = Maker.fromJson({
  urlString: 'marisol-vega',
  firstName: 'Marisol',
  lastName: 'Vega',
  country: 'Spain',
  description: '<p>Old bush vines on a windy plateau, worked by hand.</p>',
  wineStyles: 'Fruity Red, Fruity Red, Rose',
  activeWinesCount: 3,
});

const showText = (text: string) => () => showSnackBar(text);

function Cards() {
  return (
    <>
      {Object.values(ProductCardType).map((type) => (
        <View key={type}>
          <AppText role="labelSmall">{type}</AppText>
          <CardForSale
            product={type === ProductCardType.Other ? beer : wine}
            type={type}
            showFreePrice
            quantity={2}
            rating={3.5}
            swapAction={<TextLink text="Swap" onTap={showText('Swap')} />}
            onRefresh={showText('Refresh')}
            path={path}
          />
        </View>
      ))}
      <AppText role="labelSmall">One left, sold out, and without buttons</AppText>
      {[lastBottle, soldOut].map((product) => (
        <CardForSale
          key={product.urlString}
          product={product}
          showOutOfStock
          path={path}
          showTapHighlight={false}
        />
      ))}
      <ProductCard product={wine} type={ProductCardType.Order} path={path} />
      <AppText role="labelSmall">In the next case</AppText>
      <ProductCardInThisCase product={wine} onSwap={showText('Swap')} />
      <AppText role="labelSmall">A case, a winemaker and a group</AppText>
      <CaseCard product={wineCase} showCaseSize onTap={showText('Case')} path={path} />
      <MakerCard maker={maker} onTap={showText('Winemaker')} />
      <SomeGroup />
    </>
  );
}

/**
 * Shows the card of a group from the back end. With example data, the card's button couldn't show whether the customer
 * has joined the group.
 */
function SomeGroup() {
  const bloc = useOwnedBloc(
    () => new GroupBloc(),
    () => new GroupEventFetch('sunday-roast-society'),
  );
  useBlocState(bloc);
  const { value: group } = bloc.group;
  return group && <GroupCard group={group} path={path} />;
}

const devices = [
  { deviceType: DeviceType.phone, width: 342 },
  { deviceType: DeviceType.tablet, width: 724 },
];

/** Gallery section: all kinds of cards, as on phones and as on tablets. */
export const CardsSection = () =>
  devices.map(({ deviceType, width }) => (
    <ThemeContext key={deviceType} value={AppThemeData.buildThemeData(deviceType)}>
      <ScrollView horizontal>
        <View style={[styles.cards, { width }]}>
          <Cards />
        </View>
      </ScrollView>
    </ThemeContext>
  ));

const styles = StyleSheet.create({ cards: { gap: 16 } });
