import { useEffect } from 'react';
import { Image, StyleSheet, View, useWindowDimensions } from 'react-native';
import { EventState } from '../../blocs/event_state';
import { WineProfileEventFetchProfile } from '../../blocs/events/bloc_wine_profile_event';
import { wineProfileBlocProvider } from '../../blocs/wine_profile_bloc';
import { noWineProfile } from '../../images/taste_pictures';
import { QuizType } from '../../model/wine_profile/quiz';
import type { WineProfile } from '../../model/wine_profile/wine_profile';
import { quizRoutes } from '../../routes/quiz_routes';
import { useBlocState } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useProvider } from '../../shared/provider_container';
import { wineWheelTexts as texts } from '../../strings/uk/wine_wheel_texts';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { ErrorText } from '../ui_library/messages/error_text';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { FittedWineWheel } from './fitted_wine_wheel';

const openQuiz = () =>
  void rootNavigator.push(quizRoutes.wineProfileQuiz, { quizType: QuizType.editProfile });

/** Shows the customer's taste as a wine wheel, or invites them to take the quiz about it. */
export function WineWheelProfile() {
  const bloc = useProvider(wineProfileBlocProvider);
  const fetch = () => bloc.emitEvent(new WineProfileEventFetchProfile(false));
  useEffect(() => bloc.emitEvent(new WineProfileEventFetchProfile(false)), [bloc]);
  const { state } = useBlocState(bloc);

  const { fetchProfile, profile } = state ?? {};
  if (profile || fetchProfile === EventState.success) {
    return (
      <FadeInWidget milliseconds={400} style={styles.column}>
        {profile ? <Taste wineProfile={profile.wineProfile} /> : <Invitation />}
      </FadeInWidget>
    );
  }
  if (fetchProfile === EventState.failure) return <ErrorText onTap={fetch} />;
  return fetchProfile === EventState.active && <FetchingIndicator />;
}

function Taste({ wineProfile }: { wineProfile: WineProfile | undefined }) {
  const hasLargeText = useHasLargeText();
  return (
    <>
      <AppText role="headlineMedium" isHeading>
        {texts.title}
      </AppText>
      <FittedWineWheel wineProfile={wineProfile} />
      <View style={!hasLargeText && styles.row}>
        <AppText style={!hasLargeText && styles.half}>{texts.tapASegment}</AppText>
        <CustomButton
          type={ButtonType.secondary}
          size={ButtonSize.smallMedium}
          eventName="tap_edit_wine_profile"
          onPressed={openQuiz}
          style={hasLargeText ? styles.below : styles.half}
        >
          <AutoSizeText role="labelLarge">{texts.edit}</AutoSizeText>
        </CustomButton>
      </View>
    </>
  );
}

function Invitation() {
  const { height } = useWindowDimensions();
  return (
    <>
      <Image
        source={noWineProfile}
        resizeMode="contain"
        aria-hidden
        style={[styles.picture, { height: height / 4 }]}
      />
      <View>
        <AppText role="headlineMedium" isHeading>
          {texts.honestly}
        </AppText>
        <AppText role="headlineMedium">{texts.weDontKnow}</AppText>
      </View>
      <AppText>{texts.tellUs}</AppText>
      <AppText>{texts.comeBack}</AppText>
      <CustomButton
        type={ButtonType.primary}
        eventName="tap_take_wine_profile_quiz"
        onPressed={openQuiz}
      >
        {texts.takeTheQuiz}
      </CustomButton>
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  half: { flex: 1 },
  below: { marginTop: 16 },
  picture: { width: '100%' },
});
