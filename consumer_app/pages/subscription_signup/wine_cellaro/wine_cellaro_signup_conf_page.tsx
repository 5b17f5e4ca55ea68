import type {
  FirstCaseChoice,
  NewSubscription,
  SignupChoice,
} from '../../../model/subscription/signup_choice';
import { wineCellaroTexts as texts } from '../../../strings/uk/wine_cellaro_texts';
import { usePageAnalytics } from '../../../widgets/navigation/page_analytics';
import { useGoToSubscriptions } from '../../../widgets/navigation/use_go_to_tab';
import { OrderBreakdown } from '../../../widgets/subscription_signup/order_breakdown';
import { signupPictures } from '../../../widgets/subscription_signup/signup_pictures';
import { WineCellaroHeader } from '../../../widgets/subscription_signup/subscription_header';
import { Suggestion } from '../../../widgets/subscription_signup/suggestion';
import { ThanksPage } from '../../../widgets/subscription_signup/thanks_page';
import { wineCellaroSummary } from '../../../widgets/subscription_signup/wine_cellaro_summary';
import { ButtonType } from '../../../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../../../widgets/ui_library/buttons/custom_button';
import { AppText } from '../../../widgets/ui_library/text/app_text';

/** Confirms a sign-up for Wine Cellaro, with its terms. */
export function WineCellaroSignupConfPage({
  firstCase,
  tempCart,
  subscriptionWines,
  address,
  card,
  hasFirstCase,
  ...choice
}: SignupChoice & Partial<FirstCaseChoice> & NewSubscription) {
  usePageAnalytics({ pageName: 'wine_cellaro_signup_conf' });
  const viewProfile = useGoToSubscriptions();
  return (
    <ThanksPage
      header={<WineCellaroHeader title={texts.thanks} />}
      subscriptionSummary={wineCellaroSummary(choice)}
      subscription={{ subscriptionWines, address, card }}
      homeEvent="wine_cellaro_signup_conf_take_me_home"
      welcomeCase={
        hasFirstCase && (
          <>
            <AppText role="displaySmall" isHeading>
              {texts.welcomeCase}
            </AppText>
            {firstCase && tempCart ? (
              <OrderBreakdown items={firstCase.data ?? []} cart={tempCart} />
            ) : (
              <AppText>{texts.caseOnItsWay}</AppText>
            )}
          </>
        )
      }
    >
      <Suggestion
        title={texts.fineTune}
        text={texts.tweak}
        picture={signupPictures.wineCellaroProfile()}
      >
        <CustomButton
          type={ButtonType.primary}
          eventName="wine_cellaro_signup_conf_view_profile"
          onPressed={viewProfile}
        >
          {texts.viewProfile}
        </CustomButton>
      </Suggestion>
    </ThanksPage>
  );
}
