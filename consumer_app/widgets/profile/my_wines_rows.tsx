import { View } from 'react-native';
import { MyProductsType } from '../../blocs/events/bloc_my_products_event';
import { myProductsRoutes } from '../../routes/my_products_routes';
import { orderRoutes } from '../../routes/order_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { myWinesTexts as texts } from '../../strings/uk/my_products_texts';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';
import { Separator } from '../ui_library/rows/separator';

const openWines = (type: MyProductsType) => () =>
  rootNavigator.push(myProductsRoutes.myProducts, { type });

const rows = [
  { title: texts.orderHistory, open: () => rootNavigator.push(orderRoutes.orderHistory, {}) },
  { title: texts.favourites, open: openWines(MyProductsType.favourites) },
  { title: texts.wishlist, open: openWines(MyProductsType.wishlist) },
  { title: texts.unrated, open: openWines(MyProductsType.ratable) },
  { title: texts.rated, open: openWines(MyProductsType.rated) },
  { title: texts.bought, open: openWines(MyProductsType.bought) },
  { title: texts.all, open: openWines(MyProductsType.all) },
];

/** Buttons that open the customer's orders and lists of wines. */
export const MyWinesRows = () =>
  rows.map(({ title, open }) => (
    <View key={title}>
      <ActionListTile
        text={title}
        largeText
        eventName="tap_my_wines_tile"
        eventProperties={() => ({ tile: title })}
        onTap={() => void open()}
      />
      <Separator spacingMultiplier={0} />
    </View>
  ));
