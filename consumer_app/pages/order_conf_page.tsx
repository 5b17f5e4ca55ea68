import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomNavigationBloc } from '../blocs/bottom_navigation_bloc';
import { BottomNavigationEventNavigate } from '../blocs/events/bloc_bottom_navigation_event';
import type { OrderConfBloc } from '../blocs/order_conf_bloc';
import type { OrderPlacedResponse } from '../model/checkout/order_placed_response';
import { PendingOrderService } from '../services/pending_order_service';
import { reportError } from '../shared/error_reporter';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { useProvider } from '../shared/provider_container';
import { orderConfTexts as texts } from '../strings/uk/order_conf_texts';
import { fill } from '../shared/fill';
import { customerProvider } from '../top_level_providers';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { useDoubleTapGuard } from '../widgets/navigation/double_tap_guard';
import { OfferThanks } from '../widgets/order_conf/offer_thanks';
import { OptIn, Thanks } from '../widgets/order_conf/opt_in';
import { OrderDetails, OrderNumbers } from '../widgets/order_conf/order_details';
import { offerToRate } from '../widgets/order_conf/offer_to_rate';
import { useMinimumDisplayTime } from '../widgets/order_conf/use_minimum_display_time';
import { SupportLinks } from '../widgets/ui_library/text/support_links';
import type { AcceptedOffer } from '../widgets/order_offers/accepted_offer';
import { goToSubscriptions } from '../widgets/navigation/use_go_to_tab';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { BarPage } from '../widgets/ui_library/page/bar_page';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';

const showTabs = (...paths: string[]) =>
  BottomNavigationBloc.instance().emitEvent(new BottomNavigationEventNavigate(paths));

function leaveForSubscriptions(): void {
  PendingOrderService.instance().forget();
  goToSubscriptions();
}

function goHome(): void {
  PendingOrderService.instance().forget();
  rootNavigator.popToFirst();
  showTabs('/basket', '/home');
  offerToRate().catch(reportError);
}

interface OrderConfPageProps {
  orderPlacedResponse: OrderPlacedResponse;
  /** The offer that the customer has accepted after the order. */
  accepted?: AcceptedOffer | undefined;
  /** Set to ask the customer which marketing messages they want to get. */
  orderConfBloc?: OrderConfBloc | undefined;
}

/** Confirms an order, with its contents, its delivery and the contacts for questions. */
export function OrderConfPage(props: OrderConfPageProps) {
  const { accepted, orderPlacedResponse: response, orderConfBloc } = props;
  usePageAnalytics({ pageName: 'order_conf', viewEvent: 'view_order_conf_page' });
  const firstName = useProvider(customerProvider)?.firstName ?? '';
  useDoubleTapGuard();
  useMinimumDisplayTime();
  useEffect(() => showTabs('/basket'), []);

  const { order, reservation } = response;
  const orderDeliveryDate = order?.formattedTargetDeliveryDate;
  return (
    <BarPage>
      <View style={styles.content}>
        {accepted && <OfferThanks accepted={accepted} onSubscriptions={leaveForSubscriptions} />}
        {!accepted && orderConfBloc && <OptIn bloc={orderConfBloc} firstName={firstName} />}
        {!accepted && !orderConfBloc && <Thanks firstName={firstName} />}
        {reservation && <AppText>{texts.reserved}</AppText>}
        <SupportLinks text={texts.checkDetails} path="order_conf_page" />
        {orderDeliveryDate && <AppText>{fill(texts.dueToArrive, { orderDeliveryDate })}</AppText>}
        <OrderNumbers response={response} />
        <OrderDetails response={response} />
        {reservation === false && <AppText>{texts.emailSent}</AppText>}
        <Separator />
        <CustomButton type={ButtonType.primary} eventName="take_me_home" onPressed={goHome}>
          {texts.takeMeHome}
        </CustomButton>
      </View>
    </BarPage>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, paddingTop: 8 } });
