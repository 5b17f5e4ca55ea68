import type { AddAddressBloc } from '../../blocs/add_address_bloc';
import { AddAddressEventAdd } from '../../blocs/events/bloc_add_address_event';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { addressTexts as texts } from '../../strings/uk/address_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { Form } from '../ui_library/fields/form';
import { FormInputField } from '../ui_library/fields/form_input_field';
import { PickedField } from '../ui_library/fields/picked_field';
import { closeKeyboardOnReturn, required, useForm } from '../ui_library/fields/use_form';

/** The form for a new address. The back end checks the postcode, so the form doesn't. */
export function AddressForm({ bloc }: { bloc: AddAddressBloc }) {
  const { state } = useBlocState(bloc);
  const isBusy = Boolean(state?.isFetching || state?.addressAdded);
  const hasStates = bloc.states.length > 0;
  const form = useForm({
    texts: { addressee: '', line1: '', line2: '', city: '', postcode: '' },
    choices: { region: bloc.states[0]?.stateCode, country: bloc.defaultCountry?.name },
    rules: {
      addressee: required(texts.enterAddressee),
      line1: required(texts.enterLine1),
      city: required(texts.enterCity),
      region: hasStates ? required(texts.countyOrState) : undefined,
      country: required(texts.chooseCountry),
    },
    isBusy,
    onSubmit: ({ country = '', ...address }) =>
      bloc.emitEvent(new AddAddressEventAdd({ ...address, country })),
  });
  const countries = form.choice('country');
  const chooseCountry = (country: string | undefined) => {
    HeapService.instance().track('add_address_change_country', { properties: () => ({ country }) });
    countries.onChanged(country);
  };

  return (
    <Form>
      <FormInputField
        {...form.text('addressee')}
        title={texts.addressee}
        autoCapitalize="words"
        autoComplete="name"
      />
      <FormInputField
        {...form.text('line1')}
        title={texts.line1}
        autoCapitalize="words"
        autoComplete="address-line1"
      />
      <FormInputField
        {...form.text('line2')}
        title={texts.line2}
        autoCapitalize="words"
        autoComplete="address-line2"
      />
      <FormInputField
        {...form.text('city')}
        {...(hasStates && closeKeyboardOnReturn)}
        title={texts.city}
        autoCapitalize="words"
      />
      {hasStates && (
        <PickedField
          {...form.choice('region')}
          title={texts.countyOrState}
          items={bloc.states.map(({ stateCode = '', stateName = '' }) => ({
            value: stateCode,
            text: stateName,
          }))}
          hint={texts.countyOrState}
        />
      )}
      <FormInputField
        {...form.text('postcode')}
        title={texts.postcode}
        autoCapitalize="characters"
        autoComplete="postal-code"
      />
      <PickedField
        {...countries}
        onChanged={chooseCountry}
        title={texts.country}
        items={bloc.countries.map(({ name = '' }) => ({ value: name, text: name }))}
        hint={texts.chooseCountry}
      />
      <CustomButton
        type={ButtonType.primary}
        eventName="tap_add_address"
        accessibilityLabel={strings.shared.addNewAddress}
        isBusy={isBusy}
        onPressed={form.submit}
      >
        {strings.shared.addNewAddress}
      </CustomButton>
    </Form>
  );
}
