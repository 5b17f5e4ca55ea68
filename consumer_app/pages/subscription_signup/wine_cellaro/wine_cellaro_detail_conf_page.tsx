import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { WineProfileEventClearQuizResults } from '../../../blocs/events/bloc_wine_profile_event';
import { SubscriptionEventPostSubscription } from '../../../blocs/events/bloc_signup_event';
import { WineProfileBloc } from '../../../blocs/wine_profile_bloc';
import type {
  FirstCaseChoice,
  NewSubscription,
  SignupChoice,
} from '../../../model/subscription/signup_choice';
import { SubscriptionCode } from '../../../model/subscription/subscription_code';
import { QuizType } from '../../../model/wine_profile/quiz';
import { signupRoutes } from '../../../routes/signup_routes';
import { FirstCaseService } from '../../../services/first_case_service';
import type { Closable } from '../../../shared/navigation/page_route';
import { useProvider } from '../../../shared/provider_container';
import {
  signupDetailsTexts,
  wineCellaroDetailsTexts as texts,
} from '../../../strings/uk/signup_details_texts';
import { wineCellaroQuestions } from '../../../strings/uk/signup_questions';
import { customerProvider } from '../../../top_level_providers';
import { useNavigator } from '../../../widgets/navigation/page_context';
import { usePageAnalytics } from '../../../widgets/navigation/page_analytics';
import { SignupDetailsPage } from '../../../widgets/subscription_signup/signup_details_page';
import { signupPictures } from '../../../widgets/subscription_signup/signup_pictures';
import { WineCellaroHeader } from '../../../widgets/subscription_signup/subscription_header';
import { wineCellaroSummary } from '../../../widgets/subscription_signup/wine_cellaro_summary';

const { wineCellaroDetailConf, wineCellaroSignupConf } = signupRoutes;

const events = {
  path: 'wine_cellaro_signup',
  showAddresses: 'show_wine_cellaro_first_case_address_bottom_sheet',
  showCards: 'show_wine_cellaro_first_case_card_bottom_sheet',
};

/**
 * Returns the terms of the new subscription. If they failed to load, returns the terms that the customer has selected.
 */
function choiceOf({ subscriptionWines }: NewSubscription, choice: SignupChoice): SignupChoice {
  const created = subscriptionWines?.customerSubscription;
  const pricePoint = created?.pricePoints?.find(({ id }) => id === created.pricePointId);
  return {
    quantity: created?.quantity ?? choice.quantity,
    frequency: created?.frequency ?? choice.frequency,
    pricePoint: pricePoint ?? choice.pricePoint,
  };
}

/** The last step of the sign-up for Wine Cellaro, with or without a first case. */
export function WineCellaroDetailConfPage({
  firstCase,
  tempCart,
  close,
  ...choice
}: SignupChoice & Partial<FirstCaseChoice> & Closable<never>) {
  usePageAnalytics({ pageName: 'wine_cellaro_detail_conf' });
  // True if `firstCase` can no longer be ordered, because the app has requested another case since. This page then
  // closes, and the previous page requests a new case.
  const isOutdated = firstCase && !FirstCaseService.instance().canBeOrdered(firstCase);
  const mustClose = useIsFocused() && isOutdated;
  useEffect(() => {
    if (mustClose) close();
  }, [close, mustClose]);
  const navigator = useNavigator();
  const firstName = useProvider(customerProvider)?.firstName;
  const greeting = [signupDetailsTexts.nearlyDone, firstName].filter(Boolean).join('\n');
  const { frequency, pricePoint, quantity } = choice;

  return (
    <SignupDetailsPage
      offer={{
        code: SubscriptionCode.WineCellaro,
        name: texts.subscription,
        terms: choice,
        tempCart,
        subscriptionSummary: wineCellaroSummary(choice),
        changeAnyTime: texts.changeAnyTime,
        questions: wineCellaroQuestions,
        events,
      }}
      picture={signupPictures.wineCellaro()}
      header={<WineCellaroHeader title={`${greeting}...`} />}
      confirmEvent={{
        eventName: 'wine_cellaro_request_signup',
        eventProperties: () => ({
          has_first_case: String(firstCase !== undefined),
          case_size: String(quantity),
          frequency: String(frequency),
          price_point: pricePoint.formattedPriceRange,
        }),
      }}
      createEvent={(ids) =>
        new SubscriptionEventPostSubscription(quantity, {
          ...ids,
          frequency,
          pricePointId: pricePoint.id,
          dynamicCaseProductId: firstCase?.id,
          allowedStatusCodes: [500],
          fetchSubscription: true,
        })
      }
      thanksPage={{
        route: wineCellaroSignupConf,
        open(subscription, price) {
          const welcomeCase = firstCase && price && { firstCase, tempCart: price };
          navigator.replacePage(wineCellaroDetailConf, wineCellaroSignupConf, {
            ...choiceOf(subscription, choice),
            ...welcomeCase,
            ...subscription,
          });
          new WineProfileBloc().emitEvent(
            new WineProfileEventClearQuizResults([
              QuizType.wineCellaroSignupSettings,
              QuizType.wineCellaroSignupProfile,
            ]),
          );
        },
      }}
    />
  );
}
