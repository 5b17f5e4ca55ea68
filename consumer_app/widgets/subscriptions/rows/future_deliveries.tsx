import { Fragment, useEffect } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { SubscriptionEventFetch } from '../../../blocs/events/bloc_subscription_event';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { useBlocEffect, useBlocState } from '../../../shared/bloc_hooks';
import { useProvider } from '../../../shared/provider_container';
import { subscriptionRowTexts as texts } from '../../../strings/uk/subscription_row_texts';
import { LoadableView } from '../../ui_library/page/loadable_view';
import { FetchingIndicator } from '../../ui_library/progress/fetching_indicator';
import { Separator } from '../../ui_library/rows/separator';
import { AppText } from '../../ui_library/text/app_text';
import { ExpandableSubscription } from './expandable_subscription';
import { ExpandableWinePlan } from './expandable_wine_plan';

/** All future deliveries to the customer. Shows nothing if they have no subscriptions. */
export function FutureDeliveries() {
  const bloc = useProvider(subscriptionBlocProvider);
  const fetch = () => bloc.emitEvent(new SubscriptionEventFetch());
  useEffect(() => bloc.emitEvent(new SubscriptionEventFetch()), [bloc]);
  useBlocEffect(bloc, ({ needsReload }) => needsReload && fetch(), { replay: false });
  useBlocState(bloc);
  const { hasListFailed, subscriptionsResponse, winePlanModel } = bloc;
  return (
    <LoadableView
      data={subscriptionsResponse}
      hasFailed={hasListFailed}
      skeleton={<FetchingIndicator />}
      onRetry={fetch}
    >
      {({ activeStelvoSubscriptionList = [], activeSubscriptionList = [] }) => {
        const subscriptions = activeSubscriptionList.map(rowOf);
        if (winePlanModel) {
          subscriptions.push(<ExpandableWinePlan key="plan" winePlanModel={winePlanModel} />);
        }
        return (
          <View style={styles.lists}>
            <Rows title={texts.futureDeliveries} rows={subscriptions} />
            <Rows title={texts.stelvo} rows={activeStelvoSubscriptionList.map(rowOf)} />
          </View>
        );
      }}
    </LoadableView>
  );
}

const rowOf = (subscription: CustomerSubscription) => (
  <ExpandableSubscription key={subscription.id} customerSubscription={subscription} />
);

const Rows = ({ title, rows }: { title: string; rows: readonly ReactElement[] }) =>
  rows.length > 0 && (
    <View style={styles.list}>
      <AppText role="headlineMedium" isHeading>
        {title}
      </AppText>
      <View>
        {rows.map((row, index) => (
          <Fragment key={row.key}>
            {index > 0 && <Separator />}
            {row}
          </Fragment>
        ))}
      </View>
    </View>
  );

const styles = StyleSheet.create({
  lists: { marginVertical: 8, gap: 24 },
  list: { gap: 16 },
});
