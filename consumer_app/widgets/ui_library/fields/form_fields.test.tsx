import {
  act,
  fireEvent,
  render,
  renderHook,
  screen,
  userEvent,
} from '@testing-library/react-native';
import type { Component } from 'react';
import { AccessibilityInfo, Platform, Text, TextInput } from 'react-native';
import type { TextInputProps } from 'react-native';
import { PickedField } from './picked_field';
import { Form } from './form';
import { FormInputField } from './form_input_field';
import { HideableTextField } from './hideable_text_field';
import { required, useForm } from './use_form';

const countries = [{ value: 'FR', text: 'France' }];
const onSubmit = jest.fn();

function WineryAddress({ hasLane = true, country }: { hasLane?: boolean; country?: string }) {
  const form = useForm({
    texts: { village: '', lane: '', town: '' },
    choices: { country },
    rules: {
      village: required('Which village?'),
      town: (town, { village }) => (town === village ? 'Not the village again' : undefined),
      country: required('Which country?'),
    },
    onSubmit,
  });
  return (
    <Form>
      <FormInputField {...form.text('village')} title="Village" />
      {hasLane && <FormInputField {...form.text('lane')} title="Lane" />}
      <FormInputField {...form.text('town')} title="Town" />
      <Text onPress={form.submit}>Send</Text>
      <PickedField {...form.choice('country')} title="Country" items={countries} hint="Choose" />
    </Form>
  );
}

const field = (title: string) => screen.getByLabelText(title);
const submit = () => userEvent.press(screen.getByText('Send'));
const errors = () => screen.queryAllByText(/Which|Not the/).map((text) => text.props.children);

const { focus } = (TextInput as unknown as { prototype: { focus: jest.Mock } }).prototype;
/** Returns the titles of the fields that were focused since the last call. */
const focused = () =>
  focus.mock.contexts
    .splice(0)
    .map((input) => (input as Component<TextInputProps>).props['aria-label']);

test('hides errors until the form is submitted, and then focuses the first invalid text field', async () => {
  await render(<WineryAddress />);
  await userEvent.type(field('Town'), 'Cramant');
  expect(errors()).toEqual([]);
  await submit();
  expect(errors()).toEqual(['Which village?', 'Which country?']);
  expect(focused()).toEqual(['Village']);
  await userEvent.type(field('Village'), 'Cramant');
  expect(errors()).toEqual(['Not the village again', 'Which country?']);
  await submit();
  expect(focused()).toEqual(['Town']);
  await userEvent.clear(field('Town'));
  expect(errors()).toEqual(['Which country?']);
  expect(onSubmit).not.toHaveBeenCalled();
});

test('marks an empty required field as invalid on submit, but does not mark an empty optional field', async () => {
  const rules = {
    name: required('Who?'),
    email: (text: string) => (/^$|@/.test(text) ? undefined : 'Where?'),
  };
  const form = await renderHook(() => useForm({ texts: { name: '', email: '' }, rules, onSubmit }));
  await act(() => form.result.current.submit());
  const { current } = form.result;
  expect([current.text('name').isValid, current.text('email').isValid]).toEqual([false, undefined]);
});

test('focuses the next text field on "Next", and submits the form from the last one', async () => {
  const { rerender } = await render(<WineryAddress country="FR" />);
  await fireEvent(field('Village'), 'submitEditing');
  await rerender(<WineryAddress hasLane={false} />);
  await fireEvent(field('Village'), 'submitEditing');
  expect(focused()).toEqual(['Lane', 'Town']);
  await userEvent.type(field('Village'), 'Cramant');
  await fireEvent(field('Town'), 'submitEditing');
  expect(onSubmit.mock.calls).toEqual([
    [{ village: 'Cramant', lane: '', town: '', country: 'FR' }],
  ]);
});

test('hides a password until the customer taps "Show password"', async () => {
  const fieldProps = { value: 's3cret', onChangeText: () => {}, placeholder: 'Password' };
  await render(<HideableTextField {...fieldProps} isPassword />);
  const isHidden = () => field('Password').props.secureTextEntry;
  expect(isHidden()).toBe(true);
  await userEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(isHidden()).toBe(false);
  await userEvent.press(screen.getByRole('button', { name: 'Hide password' }));
  expect(isHidden()).toBe(true);
});

test('announces all errors to screen readers on iOS, one after the other', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'ios');
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  await render(<WineryAddress />);
  await submit();
  const all = ['Which village?', 'Not the village again', 'Which country?'].map((words) => [
    words,
    { queue: true },
  ]);
  expect(announce.mock.calls).toEqual(all);
  system.restore();
});
