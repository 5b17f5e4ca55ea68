import { deploymentSettings } from '../../../deployment_settings';
import type { NewSubscription } from '../../../model/subscription/signup_choice';
import { vellaraTexts as texts } from '../../../strings/uk/vellara_texts';
import { usePageAnalytics } from '../../../widgets/navigation/page_analytics';
import { useGoToTab } from '../../../widgets/navigation/use_go_to_tab';
import { FollowByUrlStringButton } from '../../../widgets/people/follow_user_button';
import { signupPictures } from '../../../widgets/subscription_signup/signup_pictures';
import { VellaraHeader } from '../../../widgets/subscription_signup/subscription_header';
import { Suggestion } from '../../../widgets/subscription_signup/suggestion';
import { ThanksPage } from '../../../widgets/subscription_signup/thanks_page';
import { ButtonType } from '../../../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../../../widgets/ui_library/buttons/custom_button';
import { Separator } from '../../../widgets/ui_library/rows/separator';

/** Confirms a sign-up for Vellara, the club for fine wines. */
export function VellaraSignupConfPage(subscription: NewSubscription) {
  usePageAnalytics({ pageName: 'vellara_signup_conf' });
  const goToTab = useGoToTab();
  return (
    <ThanksPage
      header={<VellaraHeader subtitle={texts.thanks} />}
      subscriptionSummary={texts.subscriptionSummary}
      subscription={subscription}
      homeEvent="vellara_signup_conf_take_me_home"
    >
      <Suggestion title={texts.followOrlo} text={texts.keepUp} picture={signupPictures.orlo()}>
        <FollowByUrlStringButton
          urlString={deploymentSettings.wineDirector}
          path="vellara_signup_conf_page"
        />
      </Suggestion>
      <Separator />
      <Suggestion
        title={texts.needWine}
        text={texts.explore}
        picture={signupPictures.fineWines()}
        isPictureFirst
      >
        <CustomButton
          type={ButtonType.primary}
          eventName="vellara_signup_conf_view_fine_wines"
          onPressed={() => goToTab('/explore', { filterWineFineWine: 'Fine Wine' })}
        >
          {texts.viewFineWines}
        </CustomButton>
      </Suggestion>
    </ThanksPage>
  );
}
