import { useState } from 'react';
import {
  SorvinPaymentEventFetch,
  SorvinPaymentEventUpdate,
} from '../blocs/events/bloc_sorvin_payment_event';
import { sorvinPaymentBlocProvider } from '../blocs/sorvin_payment_bloc';
import { SorvinDetails } from '../model/account/sorvin_details';
import type { PaymentChange } from '../model/account/sorvin_details';
import { useBlocEffect, useBlocState } from '../shared/bloc_hooks';
import { useProvider } from '../shared/provider_container';
import { savingsTexts as texts } from '../strings/uk/savings_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { MemberPerks } from '../widgets/savings/member_perks';
import { NoMember } from '../widgets/savings/no_member';
import { PaymentInstructions } from '../widgets/savings/payment_instructions';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { LoadableView } from '../widgets/ui_library/page/loadable_view';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';

const load = () => new SorvinPaymentEventFetch();

/** Settings for the monthly payment of members, whom the shop calls Sorvins. */
export function SorvinAccountPage() {
  usePageAnalytics({ pageName: 'sorvin_account' });
  const bloc = useProvider(sorvinPaymentBlocProvider);
  // Start loading during the first render, not in an effect after it. Until then, the shared bloc can contain the data
  // of the previous visit.
  useState(() => bloc.begin(load()));
  const { state } = useBlocState(bloc);
  // The payment settings that the customer has selected. Stored here, because the form is unmounted while the page
  // shows an error.
  const [choice, setChoice] = useState<PaymentChange>({});
  useBlocEffect(
    bloc,
    ({ updated }) => {
      if (updated) showSnackBar(texts.updated, { replacesCurrent: true });
    },
    { replay: false },
  );

  return (
    <ScrollPage title={texts.title}>
      <LoadableView
        data={bloc.sorvinDetails}
        hasFailed={bloc.hasFailed}
        message={state?.isOutcomeUnknown ? texts.outcomeUnknown : undefined}
        skeleton={<FetchingIndicator />}
        onRetry={() => bloc.emitEvent(load())}
      >
        {(details) =>
          details === SorvinDetails.none ? (
            <NoMember />
          ) : (
            <>
              <Separator spacingMultiplier={2} />
              <AppText>{texts.introduction}</AppText>
              <Separator spacingMultiplier={2} />
              <PaymentInstructions
                details={details}
                options={bloc.monthlyPaymentOptions ?? []}
                choice={choice}
                isSaving={bloc.isSaving}
                onChosen={setChoice}
                onUpdate={(change) => bloc.emitEvent(new SorvinPaymentEventUpdate(change))}
              />
              <MemberPerks />
            </>
          )
        }
      </LoadableView>
    </ScrollPage>
  );
}
