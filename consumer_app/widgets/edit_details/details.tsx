import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { Customer } from '../../model/customer';
import { detailsTexts as texts } from '../../strings/uk/account_texts';
import { Form } from '../ui_library/fields/form';
import { FormInputField } from '../ui_library/fields/form_input_field';
import { PickedField } from '../ui_library/fields/picked_field';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { withBreaks } from '../ui_library/text/address_breaks';
import { titlesFor } from './details_values';
import { DateOfBirthPicker } from './dob_picker';
import type { DetailsForm } from './use_details_form';

const emailInputProps = {
  autoCapitalize: 'none',
  autoComplete: 'email',
  autoCorrect: false,
  inputMode: 'email',
} as const;

/**
 * The form for the customer's details. In text fields, the current values are placeholders: customers only fill in what
 * they want to change.
 */
export function Details({
  form,
  customer,
  isSaving,
}: {
  form: DetailsForm;
  customer: Customer;
  /**
   * True while the details are being saved, and then until the page has closed. Disables the pickers: no list or
   * calendar may be open when the page closes.
   */
  isSaving: boolean;
}) {
  const currentTitle = customer.title ?? ' ';
  const title = form.choice('title');
  const birthday = form.choice('birthday');
  return (
    <Form>
      <PickedField
        {...title}
        title={texts.personTitle}
        hint={texts.noTitle}
        value={title.value || currentTitle}
        disabled={isSaving}
        items={titlesFor(currentTitle).map((value) => ({
          value,
          text: value.trim() || texts.noTitle,
        }))}
      />
      <FormInputField
        {...form.text('firstName')}
        title={texts.firstName}
        placeholder={customer.firstName}
        autoCapitalize="words"
        autoComplete="given-name"
      />
      <FormInputField
        {...form.text('lastName')}
        title={texts.lastName}
        placeholder={customer.lastName}
        autoCapitalize="words"
        autoComplete="family-name"
      />
      <AppText>{texts.currentEmail}</AppText>
      <AppText style={styles.email}>{withBreaks(customer.emailAddress ?? '')}</AppText>
      <FormInputField
        {...form.text('newEmail')}
        {...emailInputProps}
        title={texts.newEmail}
        placeholder={customer.emailAddress}
      />
      <FormInputField
        {...form.text('confirmation')}
        {...emailInputProps}
        title={texts.confirmNewEmail}
        placeholder={texts.confirmEmail}
      />
      <Separator />
      <DateOfBirthPicker
        chosen={birthday.value}
        disabled={isSaving}
        onChosen={birthday.onChanged}
      />
      <Separator />
      <View style={styles.numbers}>
        <FormInputField
          {...form.text('contactNumber')}
          title={texts.contactNumber}
          placeholder={customer.contactNumber?.replace(/^0$/, '')}
          autoComplete="tel"
          inputMode="tel"
        />
        <FormInputField
          {...form.text('contactMobile')}
          title={texts.mobileNumber}
          placeholder={customer.contactMobile}
          autoComplete="tel"
          inputMode="tel"
        />
      </View>
    </Form>
  );
}

const styles = StyleSheet.create({
  email: { fontFamily: fonts.robotoBold, marginBottom: 16 },
  numbers: { marginTop: 8 },
});
