import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Form, FormFields } from './form';
import type { FocusNode } from './form';
import { FormInputField } from './form_input_field';
import type { FormInputFieldProps } from './form_input_field';
import { HideableTextField } from './hideable_text_field';

const town: FocusNode = createRef();
const county: FocusNode = createRef();
let focused: FocusNode[];

function Field({ title = 'town', ...props }: Partial<FormInputFieldProps>) {
  const [value, setValue] = useState('');
  return (
    <FormInputField
      title={title}
      hintText=""
      autofocus={false}
      fieldErrorMessage={`${title} is missing`}
      {...props}
      value={value}
      onChangeText={setValue}
    />
  );
}

async function showForm(fields: ReactNode) {
  const form = new FormFields();
  await render(<Form form={form}>{fields}</Form>);
  focused = [];
  for (const node of [town, county]) {
    node.current = { focus: () => void focused.push(node) } as unknown as FocusNode['current'];
  }
  return async () => {
    let isValid = false;
    await act(() => void (isValid = form.validate()));
    return isValid;
  };
}

test('an empty required field refuses the form until it is filled', async () => {
  const validate = await showForm(<Field />);
  expect(screen.queryByText('town is missing')).toBeNull();
  expect(await validate()).toBe(false);
  screen.getByText('town is missing');

  await userEvent.type(screen.getByLabelText('town'), 'Bath');
  expect(screen.queryByText('town is missing')).toBeNull();
  expect(await validate()).toBe(true);
});

test('a required field without a message refuses the form as well', async () => {
  const validate = await showForm(<Field fieldErrorMessage={undefined} />);
  expect(await validate()).toBe(false);
});

test('an empty optional field passes', async () => {
  const validate = await showForm(<Field isOptionalField />);
  expect(await validate()).toBe(true);
});

test('of several empty fields the first takes the focus', async () => {
  const validate = await showForm([
    <Field key="town" fieldFocusNode={town} />,
    <Field key="county" title="county" fieldFocusNode={county} />,
  ]);
  await validate();
  expect(focused).toEqual([town]);
});

test('a validation function alone judges its field, and leaves the focus where it is', async () => {
  const validationFunction = (text: string) => (text === 'Bath' ? undefined : 'No such town');
  const validate = await showForm(
    <Field fieldFocusNode={town} validationFunction={validationFunction} />,
  );
  expect(await validate()).toBe(false);
  screen.getByText('No such town');
  expect(focused).toEqual([]);

  await userEvent.type(screen.getByLabelText('town'), 'Bath');
  expect(await validate()).toBe(true);
});

test.each([
  ['with', town, true],
  ['without', undefined, false],
])('the next key of a field %s a focus of its own', async (_, fieldFocusNode, moves) => {
  await showForm([
    <Field key="town" fieldFocusNode={fieldFocusNode} nextFieldFocusNode={county} />,
    <Field key="county" title="county" fieldFocusNode={county} />,
  ]);
  await fireEvent(screen.getByLabelText('town'), 'submitEditing');
  expect(focused).toEqual(moves ? [county] : []);
});

const hideable = { onChangeText: () => {}, textInputAction: 'go' } as const;

test('a password is hidden until the customer asks to see it', async () => {
  await render(<HideableTextField {...hideable} value="s3cret" hintText="Password" isPassword />);
  const isHidden = () => screen.getByLabelText('Password').props.secureTextEntry;
  expect(isHidden()).toBe(true);
  await userEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(isHidden()).toBe(false);
  await userEvent.press(screen.getByRole('button', { name: 'Hide password' }));
  expect(isHidden()).toBe(true);
});

test.each([
  { value: 'short', isPassword: true, validate: true, isValid: false },
  { value: 'l0ng enough!', isPassword: true, validate: true, isValid: true },
  { value: 'short', isPassword: true, validate: false, isValid: true },
  { value: 'short', isPassword: false, validate: true, isValid: true },
])('the rules for passwords: %o', async ({ isValid, ...field }) => {
  const check = await showForm(<HideableTextField {...hideable} {...field} hintText="" />);
  expect(await check()).toBe(isValid);
});
