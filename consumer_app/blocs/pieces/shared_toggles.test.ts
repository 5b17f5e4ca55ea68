import type { ChangeOutcome } from '../../services/http/changes';
import { someCaller } from '../../testing/back_end';
import { settled } from '../../testing/bloc_states';
import { SharedToggles } from './shared_toggles';

/** One switch. Its records are loaded at once, and arrive when the test says so. */
function ale(outcome: ChangeOutcome = 'done') {
  const sent: boolean[] = [];
  const choices = new SharedToggles<boolean>({
    tell: (value) => [['ale', value]],
    async save(_, value) {
      sent.push(value);
      return outcome;
    },
    lookUp: async () => undefined,
  });
  const load = () => {
    let arrive: (value: boolean) => void = () => {};
    const record = new Promise<boolean>((resolve) => (arrive = resolve));
    void choices.read(
      () => record,
      (value) => [value],
    );
    return (value: boolean) => (arrive(value), settled());
  };
  const tap = async (value: boolean) => {
    for await (const _ of choices.choose('ale', value, someCaller, () => 'state'));
  };
  return { load, sent, shown: () => choices.toggleFor('ale').shown, tap };
}

type Switch = ReturnType<typeof ale>;

test.each<[string, boolean, ChangeOutcome, (shared: Switch) => Promise<void>]>([
  [
    'what was loaded last',
    false,
    'done',
    async ({ load }) => {
      await load()(true);
      await load()(false);
    },
  ],
  [
    'what was asked for last, though it came first',
    false,
    'done',
    async ({ load }) => {
      const [first, second] = [load(), load()];
      await second(false);
      await first(true);
    },
  ],
  [
    'what the customer chose while a record was on its way',
    true,
    'done',
    async ({ load, tap }) => {
      const arrive = load();
      await tap(true);
      await arrive(false);
    },
  ],
  [
    'what holds, after a choice that was refused',
    true,
    'refused',
    async ({ load, tap }) => {
      await load()(true);
      await tap(false);
    },
  ],
])('every page shows %s', async (_, shown, outcome, happen) => {
  const shared = ale(outcome);
  await happen(shared);
  expect(shared.shown()).toBe(shown);
});

test('what no record has told of is sent, whichever way it is chosen', async () => {
  const { sent, shown, tap } = ale();
  expect(shown()).toBe(false);
  await tap(false);
  expect(sent).toEqual([false]);
});
