import { useState } from 'react';
import { placeholderGrey } from '../../shared/app_colors';
import { PasswordField } from '../password_field';
import { PageSearchBar, PageSearchBarButton } from '../page_search_bar';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';
import { Form, useFocusNode, useForm } from '../ui_library/fields/form';
import { FormInputField } from '../ui_library/fields/form_input_field';
import { HideableTextField } from '../ui_library/fields/hideable_text_field';
import { showSnackBar } from '../ui_library/messages/snack_bar';
import { DemoButton } from './demo_button';
import { GallerySection } from './gallery_section';

const quantities = [6, 12, 18, 24].map((value) => ({ value, text: `${value} bottles` }));

export function FieldsSection() {
  const form = useForm();
  const [texts, setTexts] = useState({ email: '', secret: '', name: '', town: '', password: '' });
  const bind = (name: keyof typeof texts) => ({
    value: texts[name],
    onChangeText: (text: string) => setTexts((all) => ({ ...all, [name]: text })),
  });
  const secret = useFocusNode();
  const name = useFocusNode();
  const town = useFocusNode();
  const password = useFocusNode();
  const [quantity, setQuantity] = useState<number>();
  const [bottle, setBottle] = useState('');
  const submit = () =>
    showSnackBar(form.validate() ? 'All fields are valid' : 'Some fields are not');

  return (
    <GallerySection title="Fields">
      <Form form={form} onSubmit={submit}>
        <HideableTextField
          {...bind('email')}
          hintText="Email"
          isPassword={false}
          keyboardType="email-address"
          textInputAction="next"
          onFieldSubmitted={() => secret.current?.focus()}
        />
        <HideableTextField
          {...bind('secret')}
          focusNode={secret}
          hintText="Password"
          isPassword
          validate
          textInputAction="go"
        />
        <FormInputField
          {...bind('name')}
          title="Full name"
          hintText="As it stands on your card"
          fieldErrorMessage="Please enter your name"
          autofocus={false}
          fieldFocusNode={name}
          nextFieldFocusNode={town}
        />
        <FormInputField
          {...bind('town')}
          title="Town (optional)"
          hintText="Town"
          isOptionalField
          autofocus={false}
          decoration={{ borderColor: placeholderGrey }}
          fieldFocusNode={town}
          nextFieldFocusNode={password}
        />
        <PasswordField {...bind('password')} focusNode={password} />
        <DemoButton onPressed={submit}>Check</DemoButton>
      </Form>
      <PageSearchBar
        value={bottle}
        onChanged={setBottle}
        onSubmitted={() => showSnackBar(`Looking for ${bottle}`)}
        hintText="Search by grape, country..."
      />
      <PageSearchBarButton
        hintText="Search for bottle name"
        onTap={() => showSnackBar('Opens the search')}
      />
      <CustomDropdownButton
        value={quantity}
        items={quantities}
        onChanged={setQuantity}
        hint="Quantity"
        label="Case size"
      />
      <CustomDropdownButton value={12} items={quantities} onChanged={() => {}} disabled />
    </GallerySection>
  );
}
