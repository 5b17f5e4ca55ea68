import type { ChangeOutcome } from '../../services/http/changes';
import { someCaller } from '../../testing/back_end';
import { settled } from '../../testing/bloc_states';
import { SharedToggles } from './shared_toggles';

/**
 * Creates one shared toggle. `load` requests the toggle's value, and returns a function with which the test responds.
 */
function createToggle(outcome: ChangeOutcome = 'done') {
  const sent: boolean[] = [];
  const toggles = new SharedToggles<boolean>({
    togglesIn: (value) => [['ale', value]],
    async save(_, value) {
      sent.push(value);
      return outcome;
    },
    lookUp: async () => undefined,
  });
  const load = () => {
    let respond: (value: boolean) => void = () => {};
    const record = new Promise<boolean>((resolve) => (respond = resolve));
    void toggles.read(
      () => record,
      (value) => [value],
    );
    return (value: boolean) => (respond(value), settled());
  };
  const tap = async (value: boolean) => {
    for await (const _ of toggles.choose('ale', value, someCaller, () => 'state'));
  };
  return { load, sent, shown: () => toggles.toggleFor('ale').shown, tap };
}

type Toggle = ReturnType<typeof createToggle>;

test.each<[string, boolean, ChangeOutcome, (shared: Toggle) => Promise<void>]>([
  [
    'the value that was loaded last',
    false,
    'done',
    async ({ load }) => {
      await load()(true);
      await load()(false);
    },
  ],
  [
    'the value that was requested last, even if it arrived first',
    false,
    'done',
    async ({ load }) => {
      const [first, second] = [load(), load()];
      await second(false);
      await first(true);
    },
  ],
  [
    "the customer's choice, even if a record was loading at the time",
    true,
    'done',
    async ({ load, tap }) => {
      const respond = load();
      await tap(true);
      await respond(false);
    },
  ],
  [
    'the previous value after a refusal',
    true,
    'refused',
    async ({ load, tap }) => {
      await load()(true);
      await tap(false);
    },
  ],
])('sets a shared toggle to %s', async (_, expected, outcome, runScenario) => {
  const shared = createToggle(outcome);
  await runScenario(shared);
  expect(shared.shown()).toBe(expected);
});

test('sends "off" for a toggle that was never loaded, even though it already looks turned off', async () => {
  const { sent, shown, tap } = createToggle();
  expect(shown()).toBe(false);
  await tap(false);
  expect(sent).toEqual([false]);
});
