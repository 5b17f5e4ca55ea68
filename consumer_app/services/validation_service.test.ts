import { ValidationService } from './validation_service';

const service = ValidationService.instance();

test.each([
  ['ann@mail.example.com', true],
  ['Ann.O-Hara+wine@Example.CO', true],
  ['"ann lee"@example.com', true],
  ['ann@[192.168.0.1]', true],
  ['ann@example', false],
  ['ann@example.c', false],
  ['ann..lee@example.com', false],
  ['ann lee@example.com', false],
  [' ann@example.com', false],
  ['ann@example.com\n', false],
  ['', false],
])('validates the email address %j: %s', (value, valid) =>
  expect(service.isEmail(value)).toBe(valid),
);

test.each([
  ['1', true],
  ['+447700900123', true],
  ['123456789012345', true],
  ['1234567890123456', false],
  ['07700 900 123', true],
  ['1234567890 123456', false],
  ['(0770)900123', false],
  ['0770-900123', false],
  ['+', false],
  ['', false],
])('validates the phone number %j: %s', (value, valid) =>
  expect(service.isPhoneNumber(value)).toBe(valid),
);

test.each([
  ['abcdef1!', true],
  ['abcde1!', false],
  ['abcdefgh!', false],
  ['abcdefgh1', false],
])('validates the password %j: %s', (value, valid) =>
  expect(service.isPassword(value)).toBe(valid),
);

test('counts only some symbols as special characters in a password', () => {
  const symbols = `!@#$%^&*(),.?":{}|<>-_+=~[]\\/;' £`.split('');
  const counted = symbols.filter((symbol) => service.isPassword(`abcdefg1${symbol}`));
  expect(counted.join('')).toBe('!@#$%^&*(),.?":{}|<>');
});

test('compares the two password fields case-sensitively', () => {
  expect(service.confirmValue('Secret1!', 'Secret1!')).toBe(true);
  expect(service.confirmValue('Secret1!', 'secret1!')).toBe(false);
});
