import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fonts } from '../app_theme_data';
import type { CheckoutBloc } from '../blocs/checkout_bloc';
import {
  CheckoutEventFetchHoldLocations,
  CheckoutEventSetHoldLocation,
} from '../blocs/events/bloc_checkout_event';
import type { HoldLocation } from '../model/checkout/hold_location';
import { strings } from '../services/string_service';
import { useBlocState } from '../shared/bloc_hooks';
import type { Closable } from '../shared/navigation/page_route';
import { useHorizontalPagePadding } from '../shared/use_horizontal_page_padding';
import { clickAndCollectTexts as texts } from '../strings/uk/click_and_collect_texts';
import { fill } from '../shared/fill';
import { ClickAndCollectMap, hasMap } from '../widgets/checkout/click_and_collect_map';
import { StoreList } from '../widgets/checkout/store_list';
import { useOrderedStores } from '../widgets/checkout/use_ordered_stores';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { CustomDropdownButton } from '../widgets/ui_library/fields/custom_dropdown_button';
import { ErrorText } from '../widgets/ui_library/messages/error_text';
import { CloseButton } from '../widgets/ui_library/page/custom_app_bar';
import { LoadableView } from '../widgets/ui_library/page/loadable_view';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';
import { TextLink } from '../widgets/ui_library/text/text_link';

/** Selects the pick-up store for the order of this checkout. */
export function ClickAndCollectPage({ bloc, close }: Closable<boolean> & { bloc: CheckoutBloc }) {
  usePageAnalytics({ pageName: 'click_and_collect' });
  useBlocState(bloc);
  const { bottom } = useSafeAreaInsets();
  const paddingHorizontal = useHorizontalPagePadding();
  const addresses = bloc.addresses(false) ?? [];
  const [addressId, setAddressId] = useState(() => {
    const preorderAddress = addresses.find(({ id }) => id === bloc.preorderShippingAddressId);
    return (bloc.homeDeliveryAddress ?? preorderAddress ?? addresses[0])?.id;
  });
  const [selected, setSelected] = useState<HoldLocation>();
  const [showsMap, setShowsMap] = useState(false);
  const sortedStores = useOrderedStores(
    bloc.holdLocations.value,
    addresses.find(({ id }) => id === addressId)?.singleLine,
  );

  const fetch = () => bloc.emitEvent(new CheckoutEventFetchHoldLocations(addressId));
  useEffect(() => {
    const event = new CheckoutEventFetchHoldLocations(addressId);
    bloc.emitEvent(event);
    return () => {
      event.isPageClosed = true;
    };
  }, [addressId, bloc]);
  const chooseAddress = (id: number | undefined) => {
    // Clear the selection, because the selected store may not be listed for the new address.
    setSelected(undefined);
    setAddressId(id);
  };
  const switchView = () => {
    setSelected(undefined);
    setShowsMap(!showsMap);
  };
  const confirm = () => {
    if (!selected) return;
    bloc.emitEvent(new CheckoutEventSetHoldLocation(selected, addressId, false));
    close(true);
  };

  return (
    <ScrollPage
      title={texts.title}
      leading={<CloseButton onTap={() => close(false)} />}
      footer={
        <View style={{ paddingHorizontal, paddingTop: 8, paddingBottom: bottom + 8 }}>
          <CustomButton
            type={ButtonType.primary}
            eventName="confirm_hold_location"
            eventProperties={() => ({
              hold_location_id: String(selected?.id ?? null),
              hold_location_address: selected?.formattedFullAddress,
            })}
            disabled={!selected}
            onPressed={confirm}
          >
            {strings.shared.deliverToThisLocation}
          </CustomButton>
        </View>
      }
    >
      <LoadableView
        data={sortedStores}
        hasFailed={bloc.holdLocations.hasFailed}
        skeleton={<FetchingIndicator />}
        onRetry={fetch}
      >
        {({ stores, origin }) => (
          <View style={styles.content}>
            <AppText style={styles.bold}>
              {fill(texts.count, { storeCount: String(stores.length) })}
            </AppText>
            <AppText>{texts.explanation}</AppText>
            <CustomDropdownButton
              label={texts.nearAddress}
              items={addresses.map(({ id, singleLine }) => ({ value: id, text: singleLine }))}
              value={addressId}
              onChanged={chooseAddress}
            />
            {stores.length === 0 ? (
              <ErrorText message={texts.none} onTap={fetch} />
            ) : (
              <>
                <View style={styles.choice}>
                  <AppText>{strings.shared.selectALocation}</AppText>
                  {origin && hasMap() && (
                    <TextLink
                      text={showsMap ? texts.listView : texts.mapView}
                      style={styles.bold}
                      onTap={switchView}
                    />
                  )}
                </View>
                <Separator spacingMultiplier={0} />
                {origin && showsMap ? (
                  <ClickAndCollectMap origin={origin} stores={stores} onSelected={setSelected} />
                ) : (
                  <StoreList stores={stores} selected={selected} onSelected={setSelected} />
                )}
              </>
            )}
          </View>
        )}
      </LoadableView>
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  choice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 16,
    rowGap: 8,
  },
  bold: { fontFamily: fonts.robotoBold },
});
