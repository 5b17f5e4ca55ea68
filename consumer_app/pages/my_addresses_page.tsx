import { StyleSheet } from 'react-native';
import {
  MyAddressesEventFetch,
  MyAddressesEventTransferSubscriptions,
} from '../blocs/events/bloc_my_addresses_event';
import { MyAddressesBloc } from '../blocs/my_addresses_bloc';
import { Address } from '../model/checkout/address';
import { strings } from '../services/string_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../shared/use_horizontal_page_padding';
import { addressTexts as texts } from '../strings/uk/address_texts';
import { AddressRow } from '../widgets/addresses/address_row';
import { openAddressForm } from '../widgets/addresses/open_address_form';
import { AppIcon } from '../widgets/icons/app_icon';
import { useNavigator } from '../widgets/navigation/page_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { SavedItemsList } from '../widgets/saved_items/saved_items_list';
import { showTransferSheet } from '../widgets/saved_items/transfer_subscription_sheet';
import { useAppBarScroll } from '../widgets/ui_library/page/animated_app_bar';
import { PressableSurface } from '../widgets/ui_library/buttons/pressable_surface';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { LoadableView } from '../widgets/ui_library/page/loadable_view';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { AppText } from '../widgets/ui_library/text/app_text';

const wholeBook = () => new MyAddressesEventFetch(false);

export function MyAddressesPage() {
  usePageAnalytics({
    pageName: 'my_addresses',
    viewEvent: 'view_my_addresses_page',
  });
  const navigator = useNavigator();
  const paddingHorizontal = useHorizontalPagePadding();
  const scroll = useAppBarScroll();
  const bloc = useOwnedBloc(() => new MyAddressesBloc(), wholeBook);
  const { state } = useBlocState(bloc);

  useBlocEffect(
    bloc,
    ({ addressRemoved, transferringAddress }) => {
      if (addressRemoved) showSnackBar(texts.removed);
      if (transferringAddress) askForOtherAddress(bloc, transferringAddress);
    },
    { replay: true },
  );
  const add = async () => {
    const outcome = await openAddressForm(navigator);
    if (outcome) bloc.emitEvent(wholeBook());
    if (outcome === 'done') showSnackBar(texts.added);
  };

  return (
    <ScrollPage title={texts.title} actions={<HintButton />} scroll={scroll} isPadded={false}>
      <AppText style={[styles.note, { paddingHorizontal }]}>{texts.note}</AppText>
      <LoadableView
        data={bloc.addresses}
        hasFailed={state?.hasNetworkFailure}
        skeleton={<FetchingIndicator height={160} />}
        onRetry={() => bloc.emitEvent(wholeBook())}
      >
        {(addresses) => (
          <SavedItemsList
            items={addresses}
            newItem={{ label: strings.shared.addNewAddress, onTap: () => void add() }}
            emptyMessage={{ title: texts.none, text: texts.addAbove }}
            renderRow={(address, allowRemove) => (
              <AddressRow
                bloc={bloc}
                address={address}
                allowRemove={allowRemove}
                scrollOffset={scroll.offset}
              />
            )}
          />
        )}
      </LoadableView>
    </ScrollPage>
  );
}

function askForOtherAddress(bloc: MyAddressesBloc, transferringAddress: Address): void {
  const others = bloc.addresses?.filter(({ id }) => id !== transferringAddress.id) ?? [];
  void showTransferSheet({
    kind: 'address',
    subscriptions: transferringAddress.linkedCustomerSubscriptions,
    items: Address.menuItems(others),
    bloc,
    isRemoved: ({ addressRemoved }) =>
      addressRemoved && !bloc.addresses?.some(({ id }) => id === transferringAddress.id),
    path: 'my_addresses_page',
    onTransfer(chosen) {
      const address = others.find(({ id }) => id === chosen);
      if (address) {
        bloc.emitEvent(new MyAddressesEventTransferSubscriptions(address, transferringAddress));
      }
    },
  });
}

const HintButton = () => (
  <PressableSurface
    role="button"
    aria-label={texts.showHint}
    onPress={() => showSnackBar(texts.swipeHint)}
    style={styles.hint}
  >
    <AppIcon name="edit" />
  </PressableSurface>
);

const styles = StyleSheet.create({
  note: { marginBottom: 16 },
  hint: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
