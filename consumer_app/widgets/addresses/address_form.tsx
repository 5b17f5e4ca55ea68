import { useState } from 'react';
import type { AddAddressBloc } from '../../blocs/add_address_bloc';
import { AddAddressEventAdd } from '../../blocs/events/bloc_add_address_event';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { disabledGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { addressTexts as texts } from '../../strings/uk/address_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { Form, useFocusNode, useForm } from '../ui_library/fields/form';
import { FormInputField } from '../ui_library/fields/form_input_field';
import { ButtonFetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { PickedField } from './picked_field';

const look = { autofocus: false, decoration: { borderColor: disabledGrey } };

/** A new address. Whether its postcode is right, only the back end can tell. */
export function AddressForm({ bloc }: { bloc: AddAddressBloc }) {
  const { state } = useBlocState(bloc);
  const form = useForm();
  const [typed, setTyped] = useState({
    addressee: '',
    line1: '',
    line2: '',
    city: '',
    postcode: '',
  });
  const [country, setCountry] = useState(bloc.defaultCountry?.name);
  const [region, setRegion] = useState(bloc.states[0]?.stateCode);
  const [nameNode, line1Node, line2Node, cityNode] = [
    useFocusNode(),
    useFocusNode(),
    useFocusNode(),
    useFocusNode(),
  ];
  const isBusy = Boolean(state?.isFetching || state?.addressAdded);

  const add = () => {
    if (isBusy || !form.validate() || country === undefined) return;
    bloc.emitEvent(new AddAddressEventAdd({ ...typed, region, country }));
  };
  const chooseCountry = (name: string) => {
    HeapService.instance().track('add_address_change_country', {
      properties: () => ({ country: name }),
    });
    setCountry(name);
  };
  const field = (name: keyof typeof typed, title: string) => ({
    ...look,
    title,
    hintText: title,
    value: typed[name],
    onChangeText: (text: string) => setTyped((latest) => ({ ...latest, [name]: text })),
  });

  return (
    <Form form={form} onSubmit={add}>
      <FormInputField
        {...field('addressee', texts.addressee)}
        autoCapitalize="words"
        autoComplete="name"
        fieldErrorMessage={texts.enterAddressee}
        fieldFocusNode={nameNode}
        nextFieldFocusNode={line1Node}
      />
      <FormInputField
        {...field('line1', texts.line1)}
        autoCapitalize="words"
        autoComplete="address-line1"
        fieldErrorMessage={texts.enterLine1}
        fieldFocusNode={line1Node}
        nextFieldFocusNode={line2Node}
      />
      <FormInputField
        {...field('line2', texts.line2)}
        autoCapitalize="words"
        autoComplete="address-line2"
        isOptionalField
        fieldFocusNode={line2Node}
        nextFieldFocusNode={cityNode}
      />
      <FormInputField
        {...field('city', texts.city)}
        autoCapitalize="words"
        fieldErrorMessage={texts.enterCity}
        fieldFocusNode={cityNode}
        onEditingComplete={() => cityNode.current?.blur()}
      />
      {bloc.states.length > 0 && (
        <PickedField
          title={texts.countyOrState}
          items={bloc.states.map(({ stateCode = '', stateName = '' }) => ({
            value: stateCode,
            text: stateName,
          }))}
          value={region}
          missing={texts.countyOrState}
          onChanged={setRegion}
        />
      )}
      <FormInputField
        {...field('postcode', texts.postcode)}
        autoCapitalize="characters"
        autoComplete="postal-code"
        isOptionalField
      />
      <PickedField
        title={texts.country}
        items={bloc.countries.map(({ name = '' }) => ({ value: name, text: name }))}
        value={country}
        missing={texts.chooseCountry}
        onChanged={chooseCountry}
      />
      <CustomButton
        type={ButtonType.primary}
        eventName="tap_add_address"
        accessibilityLabel={strings.shared.addNewAddress}
        disabled={isBusy}
        showDisabled={false}
        onPressed={add}
      >
        {state?.isFetching ? (
          <ButtonFetchingIndicator color="white" />
        ) : (
          strings.shared.addNewAddress
        )}
      </CustomButton>
    </Form>
  );
}
