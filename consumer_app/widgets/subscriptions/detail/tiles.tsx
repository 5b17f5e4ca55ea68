import { Children } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { OrderTracking } from '../../../model/subscription/order_tracking';
import { coreRoutes } from '../../../routes/core_routes';
import { linkedRoutes } from '../../../routes/linked_routes';
import { AuthService } from '../../../services/auth_service';
import { NotificationService } from '../../../services/notification_service';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { subscriptionPageTexts as texts } from '../../../strings/uk/subscription_texts';
import { Separator } from '../../ui_library/rows/separator';
import { TrailingIconListTile } from '../../ui_library/rows/trailing_icon_list_tile';

const picture = (name: string) => `images/subscriptions/${name}`;

/** Tiles with a line above and below each. Without any there is no line either. */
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
  const url = orderTracking.secureTrackingUrl ?? '';
  return (
    <TrailingIconListTile
      title={texts.trackMyWine}
      smallTitle
      imagePath={picture('track_my_wine_icon.svg')}
      eventName="track_order_from_subscription_detail_page"
      eventProperties={() => ({ url })}
      onTap={() =>
        void rootNavigator.push(linkedRoutes.web, { address: url, title: texts.trackYourOrder })
      }
    />
  );
}

export const WhatsInTheBoxTile = ({
  customerSubscription: { id, subscriptionName },
}: {
  customerSubscription: CustomerSubscription;
}) => (
  <TrailingIconListTile
    title={texts.whatsInTheBox}
    imagePath={picture('whats_in_the_box.svg')}
    eventName="view_subscription_next_case_contents"
    eventProperties={() => ({
      subscription_name: subscriptionName,
      subscription_id: id?.toString(),
    })}
    onTap={() => void rootNavigator.push(coreRoutes.notAvailable, {})}
  />
);

export const MeetTheWinemakerTile = ({ winemakerUrl }: { winemakerUrl: string }) => (
  <TrailingIconListTile
    title={texts.meetTheWinemaker}
    imagePath={picture('meet_the_winemaker.svg')}
    eventName="view_maker"
    eventProperties={() => ({ event_path: 'subscription_detail_page', maker_url: winemakerUrl })}
    onTap={() => void rootNavigator.push(linkedRoutes.winemaker, { winemakerUrl })}
  />
);

/** The club's pages of tasting notes and live tastings. */
export const CatchUpWithOrloTile = () => (
  <TrailingIconListTile
    title={texts.catchUpWithOrlo}
    imagePath={picture('orlo.png')}
    eventName="catch_up_with_orlo"
    onTap={() => {
      const hub = AuthService.instance().websiteUrl('tastingnotes');
      void NotificationService.instance().handleHttpLink(hub);
    }}
  />
);
