import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SubscriptionEventFetch } from '../../../blocs/events/bloc_subscription_event';
import type { SubscriptionBloc } from '../../../blocs/subscription_bloc';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import { linkedRoutes } from '../../../routes/linked_routes';
import { useBlocEffect, useBlocState } from '../../../shared/bloc_hooks';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { useProvider } from '../../../shared/provider_container';
import { subscriptionListTexts } from '../../../strings/uk/subscription_texts';
import { customerProvider } from '../../../top_level_providers';
import { CustomRefreshIndicator } from '../../ui_library/page/custom_refresh_indicator';
import { LoadableView } from '../../ui_library/page/loadable_view';
import { PaddedElement } from '../../ui_library/page/padded_element';
import { PageScrollView } from '../../ui_library/page/page_scroll';
import { FetchingIndicator } from '../../ui_library/progress/fetching_indicator';
import { Separator } from '../../ui_library/rows/separator';
import { TrailingIconListTile } from '../../ui_library/rows/trailing_icon_list_tile';
import { WineWheelProfile } from '../../wine_wheel/wine_wheel_profile';
import type { TabScroll } from '../../profile/tab_scroll';
import { AvailableSubscriptionsShelf } from './available_subscriptions_shelf';
import { SubscriptionsList } from './subscriptions_list';

/**
 * Shows the customer's subscriptions, and others that they can join. Subscribers without a Sorvin membership only see
 * their own.
 */
export function MySubscriptionsTab({ topPadding = 0, onScroll }: TabScroll) {
  const bloc = useProvider(subscriptionBlocProvider);
  const isMember = useProvider(customerProvider)?.sorvin ?? true;
  const fetch = () => bloc.emitEvent(new SubscriptionEventFetch());
  useEffect(() => bloc.emitEvent(new SubscriptionEventFetch()), [bloc]);
  useBlocEffect(bloc, ({ needsReload }) => needsReload && fetch(), { replay: false });
  useBlocState(bloc);

  return (
    <CustomRefreshIndicator displacement={topPadding + 40} onRefresh={() => refresh(bloc)}>
      <PageScrollView
        onScroll={onScroll}
        scrollEventThrottle={1}
        contentContainerStyle={[styles.content, { paddingTop: topPadding + 16 }]}
      >
        <LoadableView
          data={bloc.subscriptionsResponse}
          hasFailed={bloc.hasListFailed}
          skeleton={<FetchingIndicator />}
          onRetry={fetch}
        >
          {(response) => {
            const subscriptions = response.runningSubscriptions;
            const hasSubscriptions = subscriptions.length > 0;
            return (
              <>
                {hasSubscriptions ? (
                  <PaddedElement>
                    <SubscriptionsList
                      subscriptions={subscriptions}
                      nextCases={bloc.subscriptionWinesCache}
                    />
                  </PaddedElement>
                ) : (
                  <AvailableSubscriptionsShelf response={response} />
                )}
                <PaddedElement>
                  <Separator spacingMultiplier={2} />
                  <WineWheelProfile />
                </PaddedElement>
                {isMember && (
                  <PaddedElement>
                    <Separator />
                    <SorvinAccountTile />
                  </PaddedElement>
                )}
                {isMember && hasSubscriptions && (
                  <>
                    <PaddedElement>
                      <Separator />
                    </PaddedElement>
                    <AvailableSubscriptionsShelf response={response} />
                  </>
                )}
              </>
            );
          }}
        </LoadableView>
      </PageScrollView>
    </CustomRefreshIndicator>
  );
}

const SorvinAccountTile = () => (
  <TrailingIconListTile
    title={subscriptionListTexts.sorvinAccount}
    image="sorvinMembership"
    eventName="view_my_sorvin_membership"
    onTap={() => void rootNavigator.push(linkedRoutes.sorvinAccount, {})}
  />
);

/** Reloads the list. Resolves when it has loaded, or has failed to load. */
const refresh = (bloc: SubscriptionBloc) =>
  new Promise<void>((resolve) => {
    const unsubscribe = bloc.state.subscribe(() => {
      if (bloc.state.latest?.isFetching) return;
      unsubscribe();
      resolve();
    });
    bloc.emitEvent(new SubscriptionEventFetch());
  });

const styles = StyleSheet.create({ content: { flexGrow: 1, gap: 16, paddingBottom: 8 } });
