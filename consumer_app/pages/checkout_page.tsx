import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckoutBloc } from '../blocs/checkout_bloc';
import { CheckoutUpsellBloc } from '../blocs/checkout_upsell_bloc';
import { CheckoutEventFetch, CheckoutEventSetBirthday } from '../blocs/events/bloc_checkout_event';
import { CheckoutUpsellEventFetch } from '../blocs/events/bloc_checkout_upsell_event';
import type { CheckoutState } from '../blocs/states/bloc_checkout_state';
import { addressRoutes } from '../routes/address_routes';
import { checkoutRoutes } from '../routes/checkout_routes';
import { orderRoutes } from '../routes/order_routes';
import { strings } from '../services/string_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { reportError } from '../shared/error_reporter';
import { fill } from '../shared/fill';
import { rootNavigator } from '../shared/navigation/page_navigator';
import type { Closable } from '../shared/navigation/page_route';
import { useProvider } from '../shared/provider_container';
import { basketBlocProvider } from '../top_level_providers';
import { showInvalidProduct } from '../widgets/add_to_basket/confirmations';
import { showBirthdayPicker } from '../widgets/edit_details/birthday_picker';
import { BuyNow } from '../widgets/checkout/buy_now';
import { CheckoutView } from '../widgets/checkout/checkout_view';
import { basketPageTexts } from '../strings/uk/basket_page_texts';
import { checkoutTexts as texts } from '../strings/uk/checkout_texts';
import { orderListener } from '../widgets/checkout/order_listener';
import { OrderProgress, UnknownOrderOutcome } from '../widgets/checkout/order_progress';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { usePreventBack } from '../widgets/navigation/use_prevent_back';
import { showAlertDialog } from '../widgets/ui_library/messages/alert_dialog';
import { ErrorText } from '../widgets/ui_library/messages/error_text';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { BarPage } from '../widgets/ui_library/page/bar_page';
import { BottomBar } from '../widgets/ui_library/page/bottom_bar';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';

const { shared } = strings;

const initialBirthday = new Date(1990, 0, 1);

interface CheckoutPageProps extends Closable {
  /** The kind of products that the basket page has suggested, for analytics. */
  basketPageUpsell?: string;
}

/** Shows the delivery, payment and price of an order, and places it. */
export function CheckoutPage({ basketPageUpsell, close }: CheckoutPageProps) {
  usePageAnalytics({ pageName: 'checkout', viewEvent: 'view_checkout_page' });
  const bloc = useOwnedBloc(
    () => new CheckoutBloc(orderListener),
    () => new CheckoutEventFetch(),
  );
  const upsellBloc = useOwnedBloc(
    () => new CheckoutUpsellBloc(),
    () => new CheckoutUpsellEventFetch(),
  );
  const { state } = useBlocState(bloc);
  useBlocEffect(
    bloc,
    ({ addedUpsell, isUpsellRefused, needsAddress, needsBirthday }) => {
      if (addedUpsell) {
        const { name: product = '' } = addedUpsell;
        showSnackBar(fill(basketPageTexts.addedToBasket, { product }), { replacesCurrent: true });
      }
      if (isUpsellRefused) showInvalidProduct();
      if (needsAddress) {
        const { addAddress } = addressRoutes;
        rootNavigator.replacePage(checkoutRoutes.checkout, addAddress, {}, 'platform');
      } else if (needsBirthday) void promptForBirthday(bloc, close);
    },
    { replay: true },
  );

  useReloadWhenOutdated(bloc);

  const isInFlight = Boolean(state?.isPlacingOrder || bloc.orderPlacedResponse);
  usePreventBack(isInFlight);
  usePreloadedConfirmation(isInFlight);
  const isReady = state?.isLoaded && !isInFlight && !bloc.isChanging;
  const cart = isReady ? bloc.checkout?.cart : undefined;
  const isReloading = useIsReloading(state, bloc.isChanging) && !isInFlight;
  return (
    <BarPage
      title={isInFlight ? undefined : texts.title}
      footer={
        cart ? (
          <BuyNow bloc={bloc} cart={cart} basketPageUpsell={basketPageUpsell} />
        ) : (
          isReloading && <BuyNowSkeleton />
        )
      }
    >
      <Content
        bloc={bloc}
        upsellBloc={upsellBloc}
        state={state}
        isInFlight={isInFlight}
        isReloading={isReloading}
      />
    </BarPage>
  );
}

/**
 * True while a visible checkout is saving a change or reloading, for example after a change of the delivery date. The
 * checkout then stays mounted, to keep the scroll position.
 */
function useIsReloading(state: CheckoutState | undefined, isChanging: boolean): boolean {
  const { isFetching = false, isLoaded = false, isOrderOutcomeUnknown = false } = state ?? {};
  const hasContent = isLoaded && !isOrderOutcomeUnknown;
  const [hadContent, setHadContent] = useState(false);
  if (!isFetching && hasContent !== hadContent) setHadContent(hasContent);
  return hadContent && (isFetching || isChanging);
}

/** Shown instead of "Buy now" until the new total has loaded. */
const BuyNowSkeleton = () => (
  <BottomBar>
    <FetchingIndicator height={54} />
  </BottomBar>
);

function Content({
  bloc,
  upsellBloc,
  state,
  isInFlight,
  isReloading,
}: {
  bloc: CheckoutBloc;
  upsellBloc: CheckoutUpsellBloc;
  state: CheckoutState | undefined;
  isInFlight: boolean;
  isReloading: boolean;
}) {
  const load = () => bloc.emitEvent(new CheckoutEventFetch());
  if (isInFlight) return <OrderProgress isChecking={state?.isCheckingOrder ?? false} />;
  if (state?.isOrderOutcomeUnknown) {
    return <UnknownOrderOutcome onCheckAgain={state.hasNetworkFailure ? load : undefined} />;
  }
  if (state?.hasNetworkFailure) return <ErrorText message={texts.tapToRefresh} onTap={load} />;
  return isReloading || state?.isLoaded ? (
    <View aria-busy={isReloading} style={isReloading && styles.reloading}>
      <CheckoutView bloc={bloc} upsellBloc={upsellBloc} />
    </View>
  ) : (
    <FetchingIndicator />
  );
}

const styles = StyleSheet.create({ reloading: { opacity: 0.5, pointerEvents: 'none' } });

/**
 * Reloads the checkout when the basket's quantity has changed. A link can open a wine on top of the checkout, and the
 * customer can add that wine.
 */
function useReloadWhenOutdated(bloc: CheckoutBloc): void {
  const basket = useProvider(basketBlocProvider);
  useBlocState(basket);
  const [checkoutQuantity, basketQuantity] = [
    bloc.checkout?.cart?.totalQuantity,
    basket.cartSummary?.totalQuantity,
  ];
  useEffect(() => {
    if (bloc.isOutdatedBy(basketQuantity)) bloc.emitEvent(new CheckoutEventFetch());
  }, [bloc, basketQuantity, checkoutQuantity]);
}

/** Preloads the code of the confirmation pages while the order is in flight. */
function usePreloadedConfirmation(isInFlight: boolean): void {
  useEffect(() => {
    if (!isInFlight) return;
    orderRoutes.orderConfUpsell.load().catch(reportError);
    orderRoutes.orderConf.load().catch(reportError);
  }, [isInFlight]);
}

/**
 * Prompts for the date of birth, without which customers can't buy wine. Closes the checkout if the customer doesn't
 * enter it.
 */
async function promptForBirthday(bloc: CheckoutBloc, close: () => void): Promise<void> {
  await showAlertDialog({ content: texts.enterBirthday, buttons: [{ label: shared.next }] });
  const birthday = await showBirthdayPicker(initialBirthday);
  if (birthday) bloc.emitEvent(new CheckoutEventSetBirthday(birthday));
  else close();
}
