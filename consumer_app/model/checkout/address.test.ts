import { Address } from './address';

const bath = {
  line1: '14 Larkfield',
  city: 'Bath',
  region: 'Somerset',
  postcode: 'BA2',
  country: 'UK',
};

test.each([
  ['neither company nor second line', {}, '14 Larkfield, Bath, Somerset, BA2, UK'],
  [
    'both company and second line',
    { company: 'Vines', line2: 'Floor 3' },
    'Vines, 14 Larkfield, Floor 3, Bath, Somerset, BA2, UK',
  ],
  ['no region', { region: '', company: '' }, '14 Larkfield, Bath, , BA2, UK'],
])('formats an address with %s on one line', (_, changes, line) =>
  expect(new Address({ ...bath, ...changes }).singleLine).toBe(line),
);
