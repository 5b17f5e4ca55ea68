import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { WineCellaroEventFetchFirstCase } from '../../../blocs/events/bloc_wine_cellaro_event';
import { WineCellaroBloc } from '../../../blocs/wine_cellaro_bloc';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { FirstCaseChoice, SignupChoice } from '../../../model/subscription/signup_choice';
import type { Subscription } from '../../../model/subscription/subscription';
import type { SubscriptionSplitType } from '../../../model/subscription/subscription_split_type';
import { signupRoutes } from '../../../routes/signup_routes';
import { FirstCaseService } from '../../../services/first_case_service';
import { useBlocState, useOwnedBloc } from '../../../shared/bloc_hooks';
import { caseSplitTexts, firstCaseTexts as texts } from '../../../strings/uk/first_case_texts';
import { chooseCaseSplit, emptySplitOf } from '../../../widgets/case_split/case_split_sheet';
import { useNavigator } from '../../../widgets/navigation/page_context';
import { usePageAnalytics } from '../../../widgets/navigation/page_analytics';
import { FirstCaseOffer } from '../../../widgets/subscription_signup/first_case_offer';
import { signupPictures } from '../../../widgets/subscription_signup/signup_pictures';
import { useHeaderPicture } from '../../../widgets/subscription_signup/use_header_picture';
import { ButtonType } from '../../../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../../../widgets/ui_library/buttons/custom_button';
import { ErrorText } from '../../../widgets/ui_library/messages/error_text';
import { BarPage } from '../../../widgets/ui_library/page/bar_page';
import { BottomBar } from '../../../widgets/ui_library/page/bottom_bar';
import { FetchingIndicator } from '../../../widgets/ui_library/progress/fetching_indicator';

/** Offers a first case, which is sent at once, to customers who join Wine Cellaro. They can decline it. */
export function WineCellaroFirstCasePage({ frequency, pricePoint, quantity }: SignupChoice) {
  usePageAnalytics({ pageName: 'wine_cellaro_first_case' });
  const navigator = useNavigator();
  const load = (split?: readonly SubscriptionSplitType[]) =>
    new WineCellaroEventFetchFirstCase(quantity, pricePoint, split);
  const bloc = useOwnedBloc(
    () => new WineCellaroBloc(),
    () => load(),
  );
  useBlocState(bloc);
  const { isLoading, value: caseOffer } = bloc.offer;
  const hasPicture = useHeaderPicture(signupPictures.wineCellaro());
  /** The mix of wine types that the customer has selected. Stored here, to show it when the sheet is opened again. */
  const [split, setSplit] = useState<CustomerSubscription>();

  // A link can open this page again, on top of itself. The upper page then requests another case, after which the case
  // of the lower page can no longer be ordered. So the lower page requests a new case when it is visible again.
  const isFocused = useIsFocused();
  const isOutdated = caseOffer && !FirstCaseService.instance().canBeOrdered(caseOffer.firstCase);
  const reload = useEffectEvent(() =>
    bloc.emitEvent(load(split?.customerSubscriptionDefinedSplitTypes)),
  );
  useEffect(() => {
    if (isFocused && isOutdated) reload();
  }, [isFocused, isOutdated]);

  const choice = { frequency, pricePoint, quantity };
  const join = (firstCase?: FirstCaseChoice) =>
    void navigator.push(signupRoutes.wineCellaroDetailConf, { ...choice, ...firstCase });
  const chooseSplit = async (subscription: Subscription) => {
    const chosen = await chooseCaseSplit({
      customerSubscription: split ?? emptySplitOf(subscription),
      quantity,
      buttonLabel: caseSplitTexts.build,
    });
    if (!chosen) return;
    setSplit(chosen);
    bloc.emitEvent(load(chosen.customerSubscriptionDefinedSplitTypes));
  };

  if (isLoading || !hasPicture) {
    return (
      <BarPage title={texts.title}>
        <FetchingIndicator />
      </BarPage>
    );
  }
  const offer = caseOffer && { firstCase: caseOffer.firstCase, tempCart: caseOffer.tempCart };
  const joinButton = (
    <CustomButton
      type={ButtonType.primary}
      eventName={
        offer ? 'wine_cellaro_accept_first_case' : 'wine_cellaro_signup_first_case_unavailable'
      }
      onPressed={() => join(offer)}
    >
      {offer ? texts.joinWithCase : texts.joinWithoutCase}
    </CustomButton>
  );
  return (
    <BarPage title={texts.title} isPadded={false} footer={<BottomBar>{joinButton}</BottomBar>}>
      {offer ? (
        <FirstCaseOffer
          choice={choice}
          offer={offer}
          joinButton={joinButton}
          onDecline={() => join()}
          onChooseSplit={() => void chooseSplit(caseOffer.subscription)}
        />
      ) : (
        <ErrorText onTap={() => bloc.emitEvent(load())} />
      )}
    </BarPage>
  );
}
