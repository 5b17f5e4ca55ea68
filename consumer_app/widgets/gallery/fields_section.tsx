import { useState } from 'react';
import { PasswordField, checkNewPassword } from '../login/password_field';
import { PageSearchBar, PageSearchBarButton } from '../search/page_search_bar';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';
import { Form } from '../ui_library/fields/form';
import { FormInputField } from '../ui_library/fields/form_input_field';
import { HideableTextField } from '../ui_library/fields/hideable_text_field';
import { required, useForm } from '../ui_library/fields/use_form';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { DemoButton } from './demo_button';
import { RatingHearts } from '../rating/rating_hearts';
import { SmoothHeartRating } from '../rating/smooth_heart_rating';
import { GallerySection } from './gallery_section';

const quantities = [6, 12, 18, 24].map((value) => ({ value, text: `${value} bottles` }));

export function FieldsSection() {
  const form = useForm({
    texts: { email: '', secret: '', name: '', town: '', password: '' },
    rules: { name: required('Please enter your name'), password: checkNewPassword },
    onSubmit: () => showSnackBar('All fields are valid'),
  });
  const [hearts, setHearts] = useState(3.5);
  const [quantity, setQuantity] = useState<number>();
  const [bottle, setBottle] = useState('');

  return (
    <GallerySection title="Fields">
      <Form>
        <HideableTextField {...form.text('email')} placeholder="Email" isPassword={false} />
        <HideableTextField {...form.text('secret')} placeholder="Password" isPassword />
        <FormInputField
          {...form.text('name')}
          title="Full name"
          placeholder="As it stands on your card"
        />
        <FormInputField {...form.text('town')} title="Town (optional)" placeholder="Town" />
        <PasswordField {...form.text('password')} />
        <DemoButton onPressed={form.submit}>Check</DemoButton>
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
      <SmoothHeartRating rating={hearts} onChanged={setHearts} />
      <RatingHearts rating={hearts} />
    </GallerySection>
  );
}
