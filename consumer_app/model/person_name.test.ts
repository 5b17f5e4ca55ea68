import { nameOrSomebody } from './person_name';

test.each([
  ['null null', 'Somebody'],
  [' ', 'Somebody'],
  [undefined, 'Somebody'],
  ['null', 'null'],
  ['Cerys Blackwood-Fitzgerald ', 'Cerys Blackwood-Fitzgerald'],
  ['\u202eAda', 'Ada'],
  ['Ada\n\n\nLee', 'Ada Lee'],
  ['a'.repeat(5000), 'a'.repeat(200)],
])('shows the name %j as %s', (name, shown) => {
  expect(nameOrSomebody(name)).toBe(shown);
});
