import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SubscriptionEventCancel } from '../../../blocs/events/bloc_subscription_change_event';
import { SubscriptionEventFetch } from '../../../blocs/events/bloc_subscription_event';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { useBlocEffect } from '../../../shared/bloc_hooks';
import { useProvider } from '../../../shared/provider_container';
import { subscriptionPageTexts } from '../../../strings/uk/subscription_texts';
import { PageContext } from '../../navigation/page_context';
import { HeightAdaptingAnimatedSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { showVariableModalBottomSheetOrDialog } from '../../sheet/variable_height_modal';
import { trackedTap } from '../../ui_library/buttons/tracked_tap';
import { showSnackBar } from '../../ui_library/messages/snack_bar_queue';
import { TextLink } from '../../ui_library/text/text_link';
import { cancelTextsFor } from '../panels/cancel_texts_for';
import { CancelSubscriptionSheetImproved } from '../panels/cancel_panel';

/** The link to cancel a subscription. Closes the subscription's page after a successful cancellation. */
export function CancelSubscriptionButton({
  winesResponse,
}: {
  winesResponse: SubscriptionWinesResponse | undefined;
}) {
  const bloc = useProvider(subscriptionBlocProvider);
  const pageContext = useContext(PageContext);
  const subscription = winesResponse?.customerSubscription;
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // True if the subscription was cancelled. Reads the bloc's latest record, because `subscription` can be stale: the
  // bloc reloads records after a lost response.
  const isCancelled = () => bloc.subscriptionWithId(subscription?.id)?.isCancelled ?? false;
  const leave = () => {
    bloc.emitEvent(new SubscriptionEventFetch());
    pageContext?.navigator.close(pageContext.page.id);
  };
  useBlocEffect(
    bloc,
    ({ change, outcome }) => {
      const isDone = change instanceof SubscriptionEventCancel && outcome === 'done';
      if (!isDone || isSheetOpen || !subscription || !isCancelled()) return;
      // The customer closed the sheet before the response: confirm the cancellation in a snack bar instead.
      showSnackBar(cancelTextsFor(subscription).doneTitle);
      leave();
    },
    { replay: false },
  );
  const cancel = async () => {
    if (!winesResponse) return;
    setIsSheetOpen(true);
    await showVariableModalBottomSheetOrDialog(() => (
      <HeightAdaptingAnimatedSwitcher
        isForwardOnly
        builder={() => <CancelSubscriptionSheetImproved winesResponse={winesResponse} />}
      />
    ));
    setIsSheetOpen(false);
    if (isCancelled()) leave();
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
