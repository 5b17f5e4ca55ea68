import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { OnboardingBloc, OnboardingInitialise } from '../blocs/onboarding_bloc';
import { strings } from '../services/string_service';
import { markTourSeen } from '../services/tour_mark';
import { titleGrey } from '../shared/app_colors';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { reportError } from '../shared/error_reporter';
import { appPages } from '../shared/navigation/app_pages';
import { onboardingTexts as texts } from '../strings/uk/onboarding_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { FeatureTour } from '../widgets/onboarding/feature_tour';
import { FeatureInfo, OnboardingIntro } from '../widgets/onboarding/tour_pages';
import { CustomAppBar } from '../widgets/ui_library/page/custom_app_bar';

/**
 * Shows a tour of the app. When the customer finishes or skips the tour, opens the shop. Later launches don't open the
 * tour.
 */
export function OnboardingPage() {
  usePageAnalytics({ pageName: 'onboarding', viewEvent: 'view_onboarding_page' });
  const bloc = useOwnedBloc(
    () => new OnboardingBloc(),
    () => new OnboardingInitialise(),
  );
  const { items } = useBlocState(bloc).state ?? {};

  const hasEnded = useRef(false);
  const end = () => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    markTourSeen().catch(reportError);
    appPages().openAsOnlyPage('/shell', {});
  };
  return (
    <View style={styles.page}>
      {items && (
        <FeatureTour
          pages={[
            { title: texts.welcome, view: <OnboardingIntro /> },
            ...items.map((item) => ({ title: item.title, view: <FeatureInfo {...item} /> })),
          ]}
          startText={texts.start}
          skipText={texts.skip}
          endText={strings.shared.gotItLetsGo}
          onFinish={end}
        />
      )}
      <View style={styles.bar}>
        <CustomAppBar
          backgroundColour="transparent"
          elevated={false}
          height={30}
          actionIcon="cross"
          iconColour={titleGrey}
          actionLabel={strings.kit.close}
          eventActionName="close_onboarding_page"
          action={end}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
});
