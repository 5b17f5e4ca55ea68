import { AddAddressBloc } from '../blocs/add_address_bloc';
import { AddAddressEventFetch } from '../blocs/events/bloc_add_address_event';
import type { ChangeOutcome } from '../services/http/changes';
import { strings } from '../services/string_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import type { Closable } from '../shared/navigation/page_route';
import { AddressForm } from '../widgets/addresses/address_form';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { LoadableView } from '../widgets/ui_library/page/loadable_view';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';

interface AddAddressPageProps extends Closable<boolean> {
  /**
   * Called when the app starts to save the address. `outcome` resolves even if the customer closes the page before
   * that.
   */
  onSaving?: (outcome: Promise<ChangeOutcome>) => void;
}

/** Adds an address to the customer's account. Closes with `true` once the address has been saved. */
export function AddAddressPage({ onSaving, close }: AddAddressPageProps) {
  usePageAnalytics({ pageName: 'add_address', viewEvent: 'view_add_address_page' });
  const bloc = useOwnedBloc(
    () => new AddAddressBloc(onSaving),
    () => new AddAddressEventFetch(),
  );
  const { state } = useBlocState(bloc);
  useBlocEffect(bloc, ({ addressAdded }) => addressAdded && close(true), { replay: false });

  return (
    <ScrollPage title={strings.shared.addNewAddress}>
      <LoadableView
        data={bloc.countries.length > 0 ? bloc : undefined}
        hasFailed={state?.hasNetworkFailure}
        skeleton={<FetchingIndicator />}
        onRetry={() => bloc.emitEvent(new AddAddressEventFetch())}
      >
        {(loaded) => <AddressForm bloc={loaded} />}
      </LoadableView>
    </ScrollPage>
  );
}
