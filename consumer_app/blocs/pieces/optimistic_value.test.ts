import type { ChangeOutcome } from '../../services/http/changes';
import { someCaller } from '../../testing/back_end';
import { OptimisticValue } from './optimistic_value';

const settled = () => new Promise((resolve) => setTimeout(resolve));

/**
 * Sets up a toggle with a simulated back end. `tap` changes the toggle, and `respond` responds to its oldest request in
 * flight.
 */
function createToggle({ canRead = false } = {}) {
  const backEnd = { value: false };
  const sent: boolean[] = [];
  const reported: boolean[] = [];
  const resolvers: ((outcome: ChangeOutcome) => void)[] = [];
  const toggle = new OptimisticValue(false, {
    async save(value, _caller, { isApplied, onFailure }) {
      sent.push(value);
      const outcome = await new Promise<ChangeOutcome>((resolve) => void resolvers.push(resolve));
      if (outcome === 'refused') {
        onFailure!({ status: outcome, report: () => void reported.push(value) });
      }
      return outcome === 'lost' && (await isApplied?.(true)) ? 'done' : outcome;
    },
    ...(canRead && { read: async () => backEnd.value }),
  });
  const outcomes: (ChangeOutcome | undefined)[] = [];
  const tap = async () => {
    const states = toggle.change(!toggle.shown, someCaller, (outcome) => outcome);
    for await (const outcome of states) if (outcome) outcomes.push(outcome);
  };
  const respond = async (outcome: ChangeOutcome, isApplied = outcome === 'done') => {
    if (isApplied) backEnd.value = sent.at(-1)!;
    resolvers.shift()!(outcome);
    await settled();
  };
  return { toggle, backEnd, sent, reported, outcomes, tap, respond };
}

test('shows each tap at once, and sends the latest value after the first one was saved', async () => {
  const { toggle, sent, outcomes, tap, respond } = createToggle();
  void tap();
  void tap();
  void tap();
  expect(toggle.shown).toBe(true);
  expect(sent).toEqual([true]);
  void tap();
  await respond('done');
  expect(sent).toEqual([true, false]);
  await respond('done');
  expect(toggle).toMatchObject({ shown: false, isSaving: false });
  expect(outcomes).toEqual(['done']);
});

test('reports a refused value, unless the customer has already changed it', async () => {
  const { reported, tap, respond } = createToggle();
  void tap();
  void tap();
  await respond('refused');
  expect(reported).toEqual([]);
  void tap();
  await respond('refused');
  expect(reported).toEqual([true]);
});

test('rolls back a refused value, and sends no further request if the customer undid the change before the refusal', async () => {
  const { toggle, sent, outcomes, tap, respond } = createToggle();
  void tap();
  await respond('refused');
  expect(toggle.shown).toBe(false);
  expect(outcomes).toEqual(['refused']);
  void tap();
  void tap();
  await respond('refused');
  expect(sent).toEqual([true, true]);
  expect(toggle).toMatchObject({ shown: false, isSaving: false });
});

test('rolls back to a value that was loaded while a change was in flight', async () => {
  const { toggle, tap, respond } = createToggle();
  void tap();
  void tap();
  toggle.setSaved(true);
  expect(toggle.shown).toBe(false);
  await respond('refused');
  await respond('refused');
  expect(toggle).toMatchObject({ shown: true, isSaving: false });
});

test('loads the value from the back end after a lost response', async () => {
  const { toggle, outcomes, tap, respond } = createToggle({ canRead: true });
  void tap();
  await respond('lost', true);
  expect(toggle.shown).toBe(true);
  expect(outcomes).toEqual(['done']);
});

test('sends the next value after a lost response, even if it equals the last known value', async () => {
  const { toggle, sent, tap, respond, backEnd } = createToggle();
  void tap();
  await respond('lost', true);
  expect(toggle.shown).toBe(false);
  void tap();
  void tap();
  await respond('lost');
  await respond('done');
  expect(sent).toEqual([true, true, false]);
  expect(backEnd.value).toBe(toggle.shown);
});
