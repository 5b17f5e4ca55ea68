import { useState } from 'react';
import type { Address } from '../../model/checkout/address';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { clickAndCollectTexts } from '../../strings/uk/click_and_collect_texts';
import { useNavigator } from '../navigation/page_context';
import { RadioRow } from '../ui_library/fields/radio_row';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';
import { openAddressForm } from './open_address_form';
import { HoldLocationTag } from './hold_location_tag';
import { PickerFrame } from '../ui_library/fields/picker_frame';
import type { PickerBloc } from '../ui_library/fields/picker_frame';

/** Lists the customer's addresses as choices, and opens the form for a new one. */
export function SelectAddress({
  bloc,
  title,
  getSelectedId,
  getAddresses,
  addressType,
  onAddressSelected,
  onReload,
  onClickAndCollect,
}: {
  bloc: PickerBloc;
  title: string;
  /**
   * Returns the id of the current address. This address is shown as selected until the customer chooses another one.
   */
  getSelectedId: () => number | undefined;
  getAddresses: () => readonly Address[] | undefined;
  /** The purpose of the address in analytics, such as "billing". */
  addressType: string;
  onAddressSelected: (id: number) => void;
  /** Reloads the list after a failure, or when an address may have been added. */
  onReload: () => void;
  /** Called when the customer wants to choose a pick-up store. If omitted, the list doesn't offer this. */
  onClickAndCollect?: (() => void) | undefined;
}) {
  const navigator = useNavigator();
  const [selectedId, setSelectedId] = useState<number>();

  const select = (id: number | undefined) => {
    if (id === undefined) return;
    HeapService.instance().track('change_checkout_address', {
      properties: () => ({ address_type: addressType, address_id: String(id) }),
    });
    onAddressSelected(id);
    setSelectedId(id);
  };
  const addAddress = async () => {
    if (await openAddressForm(navigator)) onReload();
  };

  return (
    <PickerFrame
      bloc={bloc}
      title={title}
      getItems={getAddresses}
      onReload={onReload}
      firstRows={[
        <ActionListTile
          key="new"
          text={strings.shared.addNewAddress}
          eventName="show_add_address_page"
          eventProperties={() => ({ path: 'checkout_page' })}
          onTap={() => void addAddress()}
        />,
        onClickAndCollect && (
          <ActionListTile
            key="stores"
            text={clickAndCollectTexts.choose}
            eventName="show_click_and_collect_page"
            onTap={onClickAndCollect}
          />
        ),
      ]}
      renderRow={({ holdLocationCarrier = '', id, isHoldLocation, singleLine }) => (
        <RadioRow
          label={singleLine}
          tag={isHoldLocation && <HoldLocationTag text={holdLocationCarrier} />}
          value={id}
          groupValue={selectedId ?? getSelectedId()}
          onChanged={select}
        />
      )}
    />
  );
}
