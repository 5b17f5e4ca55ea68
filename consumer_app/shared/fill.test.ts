import { Customer } from '../model/customer';
import { fill } from './fill';

test.each([
  ['Emma', 'Hi Emma, thanks'],
  ['null', 'Hi, thanks'],
])('greets a customer whose first name is stored as %p', (stored, greeting) => {
  const { firstName = '' } = Customer.fromJson({ firstName: stored });
  expect(fill('Hi #firstName, thanks', { firstName })).toBe(greeting);
});
