import { SubscriptionEventPostSubscription } from '../../../blocs/events/bloc_signup_event';
import { frequencyInWords } from '../../../model/subscription/edit_panel';
import { SubscriptionCode } from '../../../model/subscription/subscription_code';
import { signupRoutes } from '../../../routes/signup_routes';
import { useProvider } from '../../../shared/provider_container';
import {
  signupDetailsTexts,
  vellaraDetailsTexts as texts,
} from '../../../strings/uk/signup_details_texts';
import { vellaraQuestions } from '../../../strings/uk/signup_questions';
import { customerProvider } from '../../../top_level_providers';
import { useNavigator } from '../../../widgets/navigation/page_context';
import { usePageAnalytics } from '../../../widgets/navigation/page_analytics';
import { SignupDetailsPage } from '../../../widgets/subscription_signup/signup_details_page';
import { signupPictures } from '../../../widgets/subscription_signup/signup_pictures';
import { VellaraHeader } from '../../../widgets/subscription_signup/subscription_header';

/**
 * All customers of Vellara get 6 bottles every 3 months. In the sign-up request, the back end expects the quantity 1
 * and `sentTerms` instead.
 */
const terms = { quantity: 6, frequency: 3 };
const sentTerms = {
  frequency: frequencyInWords,
  productFamilyId: 15_636,
  productIdentifierTypeId: 1,
};

const { vellaraDetailConf, vellaraSignupConf } = signupRoutes;

const events = {
  path: 'vellara_signup',
  showAddresses: 'vellara_signup_show_address_bottom_sheet',
  showCards: 'vellara_signup_show_card_bottom_sheet',
};

/** The last step of the sign-up for Vellara, the club for fine wines. */
export function VellaraDetailConfPage() {
  usePageAnalytics({ pageName: 'vellara_detail_conf' });
  const navigator = useNavigator();
  const firstName = useProvider(customerProvider)?.firstName;
  const greeting = [signupDetailsTexts.nearlyDone, firstName].filter(Boolean).join(' ');

  return (
    <SignupDetailsPage
      offer={{
        code: SubscriptionCode.Vellara,
        name: texts.subscription,
        terms,
        subscriptionSummary: texts.subscriptionSummary,
        changeAnyTime: texts.changeAnyTime,
        questions: vellaraQuestions,
        events,
      }}
      picture={signupPictures.vellara()}
      header={<VellaraHeader subtitle={`${greeting}...`} />}
      confirmEvent={{ eventName: 'vellara_request_signup' }}
      createEvent={(ids) =>
        new SubscriptionEventPostSubscription(1, {
          ...ids,
          ...sentTerms,
          allowedStatusCodes: [500],
          fetchSubscription: true,
        })
      }
      thanksPage={{
        route: vellaraSignupConf,
        open: (subscription) =>
          navigator.replacePage(vellaraDetailConf, vellaraSignupConf, subscription),
      }}
    />
  );
}
