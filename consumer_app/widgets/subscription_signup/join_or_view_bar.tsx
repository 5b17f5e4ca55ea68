import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SubscriptionEventFetch } from '../../blocs/events/bloc_subscription_event';
import { subscriptionBlocProvider } from '../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { QuizType } from '../../model/wine_profile/quiz';
import { quizRoutes } from '../../routes/quiz_routes';
import { subscriptionRoutes } from '../../routes/subscription_routes';
import { strings } from '../../services/string_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useProvider } from '../../shared/provider_container';
import { wineCellaroTexts as texts } from '../../strings/uk/wine_cellaro_texts';
import { useNavigator } from '../navigation/page_context';
import { subscriptionProperties } from '../subscriptions/list/subscription_properties';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { BottomBar } from '../ui_library/page/bottom_bar';
import { AppText } from '../ui_library/text/app_text';

/** A button to start joining Wine Cellaro, or to open the customer's existing subscription. */
export function JoinOrViewBar() {
  const bloc = useProvider(subscriptionBlocProvider);
  const fetch = () => bloc.emitEvent(new SubscriptionEventFetch());
  useEffect(() => bloc.emitEvent(new SubscriptionEventFetch()), [bloc]);
  useBlocState(bloc);
  const { hasListFailed, subscriptionsResponse: response } = bloc;
  const existingSubscription = response?.wineCellaroSubscriptionList?.[0];
  return (
    <BottomBar>
      {existingSubscription ? (
        <ViewSubscription subscription={existingSubscription} />
      ) : response ? (
        <TakeTheQuiz />
      ) : (
        <CustomButton
          type={ButtonType.primary}
          eventName="tap_retry_error_text"
          isBusy={!hasListFailed}
          onPressed={fetch}
        >
          {strings.shared.somethingWentWrongTapToRefresh}
        </CustomButton>
      )}
    </BottomBar>
  );
}

function TakeTheQuiz() {
  const navigator = useNavigator();
  const quizType = QuizType.wineCellaroSignupProfile;
  return (
    <CustomButton
      type={ButtonType.primary}
      eventName="wine_cellaro_start_quiz"
      onPressed={() => void navigator.push(quizRoutes.wineProfileQuiz, { quizType })}
    >
      {texts.takeTheQuiz}
    </CustomButton>
  );
}

const ViewSubscription = ({ subscription }: { subscription: CustomerSubscription }) => (
  <View style={styles.column}>
    <AppText role="titleSmall" style={styles.signedUp}>
      {texts.signedUp}
    </AppText>
    <CustomButton
      type={ButtonType.primary}
      eventName="open_subscription_detail_page"
      eventProperties={() => subscriptionProperties(subscription)}
      onPressed={() =>
        void rootNavigator.push(subscriptionRoutes.subscription, {
          customerSubscription: subscription,
        })
      }
    >
      {texts.viewSubscription}
    </CustomButton>
  </View>
);

const styles = StyleSheet.create({
  column: { gap: 16 },
  signedUp: { textAlign: 'center' },
});
