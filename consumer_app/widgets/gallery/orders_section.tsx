import { View } from 'react-native';
import { RecommendedBloc } from '../../blocs/recommended_bloc';
import { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { basketBlocProvider } from '../../top_level_providers';
import { CartItemDismissButton } from '../basket/cart_item_dismiss_button';
import { TrackingIndicator } from '../home/tracking_indicator';
import { showMultipleOrderLinks } from '../order/multiple_order_links_page';
import { RecommendedWines } from '../recommended/recommended_wines';
import { RecommendedWinesNavigator } from '../recommended/recommended_wines_navigator';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { AppText } from '../ui_library/text/app_text';
import { DemoButton } from './demo_button';
import { GallerySection } from './gallery_section';

const soldOut = new ExpiredCartItem({ id: 1, name: 'Aldavero Reserva', quantity: 2 });

const parcels = {
  orderId: 1042177,
  trackingUrls: ['https://www.tavirwines.example/help', 'https://www.tavirwines.example/terms'],
};

/** Gallery section: components for the basket and for orders. */
export function OrdersSection() {
  const basketBloc = useProvider(basketBlocProvider);
  const recommendedBloc = useOwnedBloc(() => new RecommendedBloc());
  // Cancels the page's padding for components that are as wide as the screen.
  const marginHorizontal = -useHorizontalPagePadding();
  return (
    <GallerySection title="Orders">
      <DemoButton
        onPressed={() => void showVariableModalBottomSheet(() => <RecommendedWinesNavigator />)}
      >
        Help me choose
      </DemoButton>
      <DemoButton onPressed={() => void showMultipleOrderLinks(parcels)}>Two parcels</DemoButton>
      <AppText>Dismiss a line that ran out</AppText>
      <CartItemDismissButton item={soldOut} bloc={basketBloc} />
      <View style={{ marginHorizontal }}>
        <TrackingIndicator eventPath="components" />
        <RecommendedWines bloc={recommendedBloc} />
        <RecommendedWines bloc={recommendedBloc} basketBloc={basketBloc} />
      </View>
    </GallerySection>
  );
}
