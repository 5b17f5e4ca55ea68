import { Customer } from '../model/customer';
import { fill, fillCount, fillKnown } from './fill';

test.each([
  ['Emma', 'Hi Emma, thanks'],
  ['null', 'Hi, thanks'],
])('turns the stored first name %p into the greeting %p', (stored, greeting) => {
  const { firstName = '' } = Customer.fromJson({ firstName: stored });
  expect(fill('Hi #firstName, thanks', { firstName })).toBe(greeting);
});

test('removes the number sign if an order has no number', () =>
  expect(fill('Order ##id is on its way', { id: '' })).toBe('Order is on its way'));

test.each([
  ['Arrives on #day', undefined],
  ['Arrives soon', 'Arrives soon'],
])('turns "%s" into %p if the value of "#day" is missing', (text, filled) =>
  expect(fillKnown(text, { day: undefined })).toBe(filled),
);

test.each([
  [0, '0 bottles'],
  [1, '1 bottle'],
  [12, '12 bottles'],
])('fills in the count %p with the right plural', (count, text) => {
  expect(fillCount('#count bottle#plural', count)).toBe(text);
});
