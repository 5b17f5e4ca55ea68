import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HomeEventFetchPromo } from '../../blocs/events/bloc_home_event';
import { HomeBloc } from '../../blocs/home_bloc';
import { SignupAttempts } from '../../blocs/subscription/signup_attempts';
import type { NewSubscription } from '../../model/subscription/signup_choice';
import { signupTexts as texts } from '../../strings/uk/signup_texts';
import { useDoubleTapGuard } from '../navigation/double_tap_guard';
import { useGoToTab } from '../navigation/use_go_to_tab';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { BarPage } from '../ui_library/page/bar_page';
import { BottomBar } from '../ui_library/page/bottom_bar';
import { PaddedElement } from '../ui_library/page/padded_element';
import { AppText } from '../ui_library/text/app_text';
import { SubscriptionConfTable } from './subscription_conf_table';

/** Confirms a sign-up. Has no back button, so that customers don't return to the form and sign up again by mistake. */
export function ThanksPage({
  header,
  subscriptionSummary,
  subscription,
  homeEvent,
  welcomeCase,
  children,
}: {
  header: ReactNode;
  subscriptionSummary: string;
  subscription: NewSubscription;
  homeEvent: string;
  /** The first case, if the customer has ordered one together with the subscription. */
  welcomeCase?: ReactNode;
  /** Suggests what the customer can do until the next case arrives. */
  children: ReactNode;
}) {
  useDoubleTapGuard();
  const goToTab = useGoToTab();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) void SignupAttempts.instance().markConfirmationRead();
  }, [isFocused]);
  // The promotions on the home tab depend on the customer's subscriptions, so reload them.
  useEffect(() => HomeBloc.instance().emitEvent(new HomeEventFetchPromo(true)), []);
  return (
    <BarPage
      title={texts.confirmation}
      hasBackButton={false}
      isPadded={false}
      footer={
        <BottomBar>
          <CustomButton
            type={ButtonType.primary}
            eventName={homeEvent}
            onPressed={() => goToTab('/home')}
          >
            {texts.takeMeHome}
          </CustomButton>
        </BottomBar>
      }
    >
      {header}
      <PaddedElement style={styles.content}>
        <AppText role="displaySmall" isHeading>
          {texts.yourSubscription}
        </AppText>
        <AppText>{subscriptionSummary}</AppText>
        <SubscriptionConfTable {...subscription} />
        <AppText>{texts.emailNotice}</AppText>
        {welcomeCase}
        <AppText role="displaySmall" isHeading>
          {texts.meanwhile}
        </AppText>
        {children}
      </PaddedElement>
    </BarPage>
  );
}

const styles = StyleSheet.create({ content: { paddingVertical: 24, gap: 24 } });
