import { redactText } from './redaction';

test('quickly removes email addresses from an error text with a very long URL', () => {
  const url = `/wines/${'a'.repeat(100_000)}`;
  const start = performance.now();
  expect(redactText(`No ${url} for <emma@mail.example>, a@b@c or @home`)).toBe(
    `No ${url} for <…>, … or …`,
  );
  expect(performance.now() - start).toBeLessThan(1_000);
});
