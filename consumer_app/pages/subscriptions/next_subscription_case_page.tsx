import { useEffect, useEffectEvent } from 'react';
import { subscriptionBlocProvider } from '../../blocs/subscription_bloc';
import { HeapService } from '../../services/heap_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { nextCaseTexts as texts } from '../../strings/uk/next_case_texts';
import { fill } from '../../shared/fill';
import { usePageAnalytics } from '../../widgets/navigation/page_analytics';
import { useShownSubscription } from '../../widgets/subscriptions/detail/use_shown_subscription';
import type { SubscriptionKey } from '../../widgets/subscriptions/detail/use_shown_subscription';
import { InTheCase } from '../../widgets/subscriptions/next_case/in_the_case';
import { NextCaseOverview } from '../../widgets/subscriptions/next_case/next_case_overview';
import { BarPage } from '../../widgets/ui_library/page/bar_page';
import { LoadableView } from '../../widgets/ui_library/page/loadable_view';
import { FetchingIndicator } from '../../widgets/ui_library/progress/fetching_indicator';
import { Separator } from '../../widgets/ui_library/rows/separator';
import { AppText } from '../../widgets/ui_library/text/app_text';

interface NextCaseProps extends SubscriptionKey {
  /** For analytics. */
  subscriptionId?: number | undefined;
}

/** Shows the next case of a subscription. Some bottles can be swapped. */
export function NextSubscriptionCasePage({ subscriptionId, ...subscriptionKey }: NextCaseProps) {
  usePageAnalytics({ pageName: 'my_next_subscription_case' });
  const { state } = useBlocState(useProvider(subscriptionBlocProvider));
  const { customerSubscription, hasFailed, reload, winesResponse } =
    useShownSubscription(subscriptionKey);
  const trackAndReload = useEffectEvent(() => {
    HeapService.instance().track('view_next_subscription_case_page', {
      properties: () => ({
        subscription_name: subscriptionKey.customerSubscription?.subscriptionName,
        subscription_id: subscriptionId?.toString(),
        subscription_code: subscriptionKey.subscriptionCode,
      }),
    });
    // Reload the next case, which may come from the cache. If a link has opened this page, the case is already loading.
    if (subscriptionKey.customerSubscription) reload();
  });
  useEffect(() => trackAndReload(), []);

  const friendlyName = customerSubscription?.friendlySubscriptionName?.replaceAll(' Case', '');
  const hasBottles = (winesResponse?.batchCase?.batchCaseLines?.length ?? 0) > 0;
  const isLoading = state?.isFetchingSubscription || state?.isFetchingSubscriptionWines;
  return (
    <BarPage
      title={friendlyName ? fill(texts.titleOf, { subscription: friendlyName }) : texts.title}
    >
      <LoadableView
        data={hasBottles ? winesResponse : undefined}
        hasFailed={hasFailed || (winesResponse !== undefined && !isLoading)}
        skeleton={<FetchingIndicator />}
        message={texts.unavailable}
        onRetry={reload}
      >
        {(nextCase) => (
          <>
            <NextCaseOverview winesResponse={nextCase} />
            <Separator spacingMultiplier={2} />
            <AppText role="headlineMedium" isHeading style={{ marginBottom: 16 }}>
              {texts.inTheCase}
            </AppText>
            <InTheCase winesResponse={nextCase} />
          </>
        )}
      </LoadableView>
    </BarPage>
  );
}
