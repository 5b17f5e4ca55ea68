import type { NewSubscription } from '../../../model/subscription/signup_choice';
import { coreRoutes } from '../../../routes/core_routes';
import { vellaraTexts as texts } from '../../../strings/uk/vellara_texts';
import { useNavigator } from '../../../widgets/navigation/page_context';
import { usePage } from '../../../widgets/navigation/page_state';
import { useWayOut } from '../../../widgets/navigation/use_way_out';
import { signupPictures } from '../../../widgets/subscription_signup/signup_pictures';
import { VellaraHeader } from '../../../widgets/subscription_signup/subscription_header';
import { Suggestion } from '../../../widgets/subscription_signup/suggestion';
import { ThanksPage } from '../../../widgets/subscription_signup/thanks_page';
import { Separator } from '../../../widgets/ui_library/rows/separator';

/** Thanks somebody who has joined Vellara. */
export function VellaraSignupConfPage(subscription: NewSubscription) {
  usePage({ pageName: 'vellara_signup_conf' });
  const navigator = useNavigator();
  const leaveFor = useWayOut();
  return (
    <ThanksPage
      header={<VellaraHeader subtitle={texts.thanks} />}
      whatComes={texts.whatComes}
      subscription={subscription}
      homeEvent="vellara_signup_conf_take_me_home"
    >
      <Suggestion
        title={texts.followOrlo}
        text={texts.keepUp}
        picture={signupPictures.orlo()}
        button={texts.follow}
        eventName="vellara_signup_conf_follow_orlo"
        onPressed={() => void navigator.push(coreRoutes.notAvailable, {})}
      />
      <Separator />
      <Suggestion
        title={texts.needWine}
        text={texts.explore}
        picture={signupPictures.fineWines()}
        isPictureFirst
        button={texts.viewFineWines}
        eventName="vellara_signup_conf_view_fine_wines"
        onPressed={() => leaveFor('/explore', { filterWineFineWine: 'Fine Wine' })}
      />
    </ThanksPage>
  );
}
