import { StyleSheet, View } from 'react-native';
import { EventState } from '../../blocs/event_state';
import {
  WineProfileEventAdjustSettings,
  WineProfileEventFetchWineCellaroSettings,
} from '../../blocs/events/bloc_wine_profile_event';
import type { WineProfileBloc } from '../../blocs/wine_profile_bloc';
import type { Subscription } from '../../model/subscription/subscription';
import { SubscriptionFrequency } from '../../model/subscription/subscription_frequency';
import type { ChosenSettings } from '../../model/wine_profile/chosen_settings';
import type { FlatProfile } from '../../model/wine_profile/flat_profile';
import { brandBlue } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { suggestedSettingsTexts as texts } from '../../strings/uk/first_case_texts';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';
import { fill, fillCount } from '../../shared/fill';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { WineCellaroSignupForm } from '../subscription_signup/wine_cellaro_signup_form';
import { LoadableView } from '../ui_library/page/loadable_view';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { TextLink } from '../ui_library/text/text_link';
import { EmphasisedText } from './emphasised_text';

/** Suggests how many bottles a new subscription sends, how often, and at which price. The customer can adjust this. */
export function WineCellaroSettingsQuizEnd({ bloc }: { bloc: WineProfileBloc }) {
  const { state } = useBlocState(bloc);
  const { flatProfile, subscription, suggestedAddress: address } = state ?? {};
  const suggestion = subscription && flatProfile?.suggestionFrom(subscription);

  const adjust = async (offer: Subscription, taste: FlatProfile) => {
    const chosen = await showVariableModalBottomSheet<ChosenSettings>((close) => (
      <WineCellaroSignupForm
        subscription={offer}
        address={address}
        path="wine_profile_quiz_page"
        title={texts.title}
        buttonLabel={texts.save}
        eventName="adjust_wine_cellaro_quiz_settings"
        selected={{
          quantity: taste.suggestedQuantity,
          frequency: taste.suggestedFrequency,
          pricePointId: taste.pricePointId,
        }}
        onButtonTap={close}
      />
    ));
    if (chosen) bloc.emitEvent(new WineProfileEventAdjustSettings(chosen));
  };

  return (
    <LoadableView
      data={suggestion}
      hasFailed={
        state?.fetchWineCellaroSettings === EventState.failure ||
        state?.fetchWineCellaroSettings === EventState.success
      }
      skeleton={<FetchingIndicator />}
      onRetry={() => bloc.emitEvent(new WineProfileEventFetchWineCellaroSettings())}
    >
      {({ frequency, pricePoint, quantity }) => (
        <View style={styles.suggestion}>
          <EmphasisedText role="displaySmall" color={brandBlue} style={styles.sentence}>
            {fill(texts.suggestion, {
              bottles: fillCount(sharedSubscriptionTexts.bottles, quantity),
              frequency: SubscriptionFrequency.getFrequencyText(frequency, { lowercase: true }),
              prices: pricePoint.formattedQuizPriceRange,
            })}
          </EmphasisedText>
          {subscription && flatProfile && (
            <TextLink text={texts.adjust} onTap={() => void adjust(subscription, flatProfile)} />
          )}
        </View>
      )}
    </LoadableView>
  );
}

const styles = StyleSheet.create({
  suggestion: { gap: 32, alignItems: 'center' },
  sentence: { textAlign: 'center', lineHeight: 25 },
});
