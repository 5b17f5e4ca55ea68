import { redactText } from './redaction';

test('logs show nobody whom a failure names, and read the longest address at once', () => {
  const address = `/wines/${'a'.repeat(100_000)}`;
  const start = performance.now();
  expect(redactText(`No ${address} for <emma@mail.example>, a@b@c or @home`)).toBe(
    `No ${address} for <…>, … or …`,
  );
  expect(performance.now() - start).toBeLessThan(1_000);
});
