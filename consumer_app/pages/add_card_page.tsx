import { useRef, useState } from 'react';
import type { ComponentRef } from 'react';
import type { ScrollView } from 'react-native';
import { MyAddressesEventFetch } from '../blocs/events/bloc_my_addresses_event';
import { MyAddressesBloc } from '../blocs/my_addresses_bloc';
import type { CreditCard } from '../model/cards/credit_card';
import { addressRoutes } from '../routes/address_routes';
import { cardRoutes } from '../routes/card_routes';
import { strings } from '../services/string_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import type { Closable } from '../shared/navigation/page_route';
import { useNavigator } from '../widgets/navigation/page_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { NewCardForm } from '../widgets/payment_cards/new_card_form';
import { LoadableView } from '../widgets/ui_library/page/loadable_view';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';

interface AddCardPageProps extends Closable<string> {
  /** Set to stay open after a refusal, so that the customer can enter the card again. */
  keepOpenOnFailure?: boolean;
  defaultCard?: CreditCard | undefined;
}

const loadAddresses = () => new MyAddressesEventFetch(true);

/** Adds a payment card. Closes with a message about the result, which the caller shows. */
export function AddCardPage({ keepOpenOnFailure = false, defaultCard, close }: AddCardPageProps) {
  usePageAnalytics({ pageName: 'add_card', viewEvent: 'view_add_card_page' });
  const navigator = useNavigator();
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const [isReplaced, setIsReplaced] = useState(false);
  const bloc = useOwnedBloc(() => new MyAddressesBloc(), loadAddresses);
  const { state } = useBlocState(bloc);
  const { addresses } = bloc;

  useBlocEffect(
    bloc,
    () => {
      // Cards need a billing address. If the customer has no address of their own, replace this page with the address
      // form.
      if (isReplaced || bloc.addresses?.length !== 0) return;
      setIsReplaced(true);
      navigator.replacePage(cardRoutes.addCard, addressRoutes.addAddress, {}, 'platform');
    },
    { replay: true },
  );

  return (
    <ScrollPage title={strings.shared.addNewCard} scrollView={scrollView}>
      <LoadableView
        data={addresses?.length === 0 ? undefined : addresses}
        hasFailed={state?.hasNetworkFailure}
        skeleton={<FetchingIndicator height={160} />}
        onRetry={() => bloc.emitEvent(loadAddresses())}
      >
        {(loaded) => (
          <NewCardForm
            addresses={loaded}
            keepOpenOnFailure={keepOpenOnFailure}
            defaultCard={defaultCard}
            onMessage={() => scrollView.current?.scrollTo({ y: 0 })}
            onEnd={close}
          />
        )}
      </LoadableView>
    </ScrollPage>
  );
}
