import { useRef } from 'react';
import { AppRegion } from '../../app_config';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import { RegionService } from '../../services/region_service';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { usePageAnalytics } from '../navigation/page_analytics';
import { HeightAdaptingAnimatedSwitcher } from '../sheet/height_adapting_animated_switcher';
import type { Switcher } from '../sheet/height_adapting_animated_switcher';
import type { ReservationProps } from './show_reservation';
import { SvoSubscriptionNextSteps } from './svo_subscription_next_steps';
import { SvoSubscriptionPerksPage } from './svo_subscription_perks_page';
import { SvoSubscriptionSubscribePage } from './svo_subscription_subscribe_page';
import { useRequireCard } from './use_require_card';

/** The steps of the reservation sheet. The customer can't go back to a previous one. */
export function StelvoReservePage({
  bloc,
  caseQuantity,
  product,
  reserve,
}: Omit<ReservationProps, 'quantity'> & { bloc: SubscriptionBloc; reserve: () => void }) {
  usePageAnalytics({ pageName: 'stelvo_reserve', pageUrl: product.urlString ?? '' });
  const switcher = useRef<Pick<Switcher, 'push'>>(null);
  useRequireCard(bloc, product);
  useBlocEffect(
    bloc,
    ({ isEarlierSignup, signupConfirmed }) => {
      if (!signupConfirmed) return;
      const page = (
        <SvoSubscriptionNextSteps product={product} wasReservedBefore={isEarlierSignup} />
      );
      switcher.current?.push(() => page);
    },
    { replay: false },
  );

  const step = { bloc, product };
  const showTerms = () =>
    switcher.current?.push(() => <SvoSubscriptionSubscribePage {...step} onConfirm={reserve} />);
  const needsConsent = RegionService.instance().region === AppRegion.usa;
  return (
    <HeightAdaptingAnimatedSwitcher
      ref={switcher}
      isForwardOnly
      builder={() => (
        <SvoSubscriptionPerksPage
          {...step}
          caseQuantity={caseQuantity}
          onConfirm={needsConsent ? showTerms : reserve}
        />
      )}
    />
  );
}
