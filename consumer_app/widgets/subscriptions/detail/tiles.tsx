import { Children } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { OrderTracking } from '../../../model/subscription/order_tracking';
import { linkedRoutes } from '../../../routes/linked_routes';
import { subscriptionRoutes } from '../../../routes/subscription_routes';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { subscriptionPageTexts as texts } from '../../../strings/uk/subscription_texts';
import { showMultipleOrderLinks } from '../../order/multiple_order_links_page';
import { Separator } from '../../ui_library/rows/separator';
import { openVellaraHub } from '../open_vellara_hub';
import { TrailingIconListTile } from '../../ui_library/rows/trailing_icon_list_tile';

/** Tiles with a line above and below each of them. Renders nothing if there are no tiles. */
export const TileGroup = ({ children }: { children: ReactNode }) => {
  const tiles = Children.toArray(children);
  return (
    tiles.length > 0 && (
      <View>
        <Separator />
        {tiles.flatMap((tile, index) => [tile, <Separator key={index} />])}
      </View>
    )
  );
};

export function TrackMyWineTile({ orderTracking }: { orderTracking: OrderTracking }) {
  const { id, secureTrackingUrl: url, trackingUrls } = orderTracking;
  const tileProps = {
    title: texts.trackMyWine,
    smallTitle: true,
    image: 'trackMyWineIcon',
  } as const;
  if (url === undefined) {
    return (
      <TrailingIconListTile
        {...tileProps}
        eventName="show_multiple_orders_page"
        eventProperties={() => ({ event_path: 'subscription_detail_page' })}
        onTap={() => void showMultipleOrderLinks({ orderId: id, trackingUrls })}
      />
    );
  }
  return (
    <TrailingIconListTile
      {...tileProps}
      eventName="track_order_from_subscription_detail_page"
      eventProperties={() => ({ url })}
      onTap={() => void rootNavigator.push(linkedRoutes.web, { url, title: texts.trackYourOrder })}
    />
  );
}

export const WhatsInTheBoxTile = ({
  customerSubscription,
}: {
  customerSubscription: CustomerSubscription;
}) => (
  <TrailingIconListTile
    title={texts.whatsInTheBox}
    image="whatsInTheBox"
    eventName="view_subscription_next_case_contents"
    eventProperties={() => ({
      subscription_name: customerSubscription.subscriptionName,
      subscription_id: customerSubscription.id?.toString(),
    })}
    onTap={() =>
      void rootNavigator.push(subscriptionRoutes.nextCase, {
        customerSubscription,
        subscriptionId: customerSubscription.subscriptionId,
      })
    }
  />
);

export const MeetTheWinemakerTile = ({ winemakerUrl }: { winemakerUrl: string }) => (
  <TrailingIconListTile
    title={texts.meetTheWinemaker}
    image="meetTheWinemaker"
    eventName="view_maker"
    eventProperties={() => ({ event_path: 'subscription_detail_page', maker_url: winemakerUrl })}
    onTap={() => void rootNavigator.push(linkedRoutes.winemaker, { winemakerUrl })}
  />
);

export const CatchUpWithOrloTile = () => (
  <TrailingIconListTile
    title={texts.catchUpWithOrlo}
    image="images/subscriptions/orlo.png"
    eventName="catch_up_with_orlo"
    onTap={openVellaraHub}
  />
);
