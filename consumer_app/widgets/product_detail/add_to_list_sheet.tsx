import { StyleSheet, View } from 'react-native';
import {
  ProductDetailEventAddToFavourites,
  ProductDetailEventToggleWishlist,
} from '../../blocs/events/bloc_product_detail_event';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { listedProductsProvider } from '../../blocs/listed_products';
import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import type { Product } from '../../model/product/product';
import { StaticComponent } from '../detail_page/static_component';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { argb, disabledGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { AppText } from '../ui_library/text/app_text';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { productPageTexts } from '../../strings/uk/product_page_texts';

const amber = argb(0xffffc107);

/** Lets the customer add a product to their wishlist or favourites, or remove it. */
export function AddToListSheet({
  product,
  bloc,
  path,
  eventProperties,
}: {
  product: Product;
  bloc: ProductDetailBloc;
  path: string;
  eventProperties?: (() => EventProperties) | undefined;
}) {
  useBlocState(useProvider(listedProductsProvider));
  const isOnWishlist = bloc.wishlist.shown;
  const isFavourite = bloc.favourites.shown;
  const { addToWishlist, removeFromWishlist } = strings.shared;
  const { favourite, unfavourite } = productPageTexts;

  const track = (eventName: string, action: string) => {
    const properties = {
      product: product.name,
      product_url: product.urlString,
      action,
      path,
      ...eventProperties?.(),
    };
    HeapService.instance().track(eventName, { properties: () => properties });
  };
  const toggleWishlist = () => {
    track('update_wishlist', isOnWishlist ? 'remove' : 'add');
    bloc.emitEvent(new ProductDetailEventToggleWishlist(!isOnWishlist));
  };
  const toggleFavourite = () => {
    track('update_favourite', isFavourite ? 'unfavourite' : 'favourite');
    bloc.emitEvent(new ProductDetailEventAddToFavourites(!isFavourite));
  };

  return (
    <StaticComponent>
      <View style={styles.content}>
        <ListRow
          icon="list"
          isOn={isOnWishlist}
          text={isOnWishlist ? removeFromWishlist : addToWishlist}
          onPress={toggleWishlist}
        />
        <ListRow
          icon={isFavourite ? 'starOn' : 'star'}
          isOn={isFavourite}
          text={isFavourite ? unfavourite : favourite}
          onPress={toggleFavourite}
        />
      </View>
    </StaticComponent>
  );
}

const ListRow = ({
  icon,
  isOn,
  text,
  onPress,
}: {
  icon: IconName;
  isOn: boolean;
  text: string;
  onPress: () => void;
}) => (
  <PressableSurface role="button" onPress={onPress} style={styles.row}>
    <AppIcon name={icon} size={28} color={isOn ? amber : disabledGrey} />
    <AppText style={styles.text}>{text}</AppText>
  </PressableSurface>
);

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56 },
  text: { flex: 1 },
});
