import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { SubscriptionEventFetch } from '../../../blocs/events/bloc_subscription_event';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { useProvider } from '../../../shared/provider_container';
import { subscriptionPageTexts } from '../../../strings/uk/subscription_texts';
import { PageContext } from '../../navigation/page_context';
import { HeightAdaptingAnimatedSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { showVariableModalBottomSheetOrDialog } from '../../sheet/variable_height_modal';
import { trackedTap } from '../../ui_library/buttons/tracked_tap';
import { TextLink } from '../../ui_library/text/text_link';
import { CancelSubscriptionSheetImproved } from '../panels/cancel_panel';

/** The way out. Once the subscription is cancelled its page closes, too. */
export function CancelSubscriptionButton({
  winesResponse,
}: {
  winesResponse: SubscriptionWinesResponse | undefined;
}) {
  const bloc = useProvider(subscriptionBlocProvider);
  const place = useContext(PageContext);
  const subscription = winesResponse?.customerSubscription;
  const cancel = async () => {
    if (!winesResponse) return;
    await showVariableModalBottomSheetOrDialog(() => (
      <HeightAdaptingAnimatedSwitcher
        isForwardOnly
        builder={() => <CancelSubscriptionSheetImproved winesResponse={winesResponse} />}
      />
    ));
    // After a lost answer the list was read again, with another record of it.
    if (!bloc.subscriptionWithId(subscription?.id)?.isCancelled) return;
    bloc.emitEvent(new SubscriptionEventFetch());
    place?.navigator.close(place.page.id);
  };
  return (
    <View style={styles.centre}>
      <TextLink
        text={subscriptionPageTexts.cancel}
        onTap={trackedTap(
          {
            eventName: 'cancel_subscription_tap',
            eventProperties: () => ({ subscription: subscription?.friendlySubscriptionName }),
          },
          () => void cancel(),
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ centre: { alignItems: 'center' } });
