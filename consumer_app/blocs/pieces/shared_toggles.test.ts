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
    for await (const _ of toggles.change('ale', value, someCaller, () => 'state'));
  };
  return { load, sent, shown: () => toggles.toggleFor('ale').shown, tap };
}

type Toggle = ReturnType<typeof createToggle>;

interface Scenario {
  title: string;
  run: (toggle: Toggle) => Promise<void>;
  /** The outcome of each change. `done` by default. */
  outcome?: ChangeOutcome;
  isOn: boolean;
}

test.each<Scenario>([
  {
    title: 'the value that was loaded last',
    async run({ load }) {
      await load()(true);
      await load()(false);
    },
    isOn: false,
  },
  {
    title: 'the value that was requested last, even if it arrived first',
    async run({ load }) {
      const [first, second] = [load(), load()];
      await second(false);
      await first(true);
    },
    isOn: false,
  },
  {
    title: "the customer's choice, even if a record was loading at the time",
    async run({ load, tap }) {
      const respond = load();
      await tap(true);
      await respond(false);
    },
    isOn: true,
  },
  {
    title: 'the previous value after a refusal',
    async run({ load, tap }) {
      await load()(true);
      await tap(false);
    },
    outcome: 'refused',
    isOn: true,
  },
])('sets a shared toggle to $title', async ({ run, outcome, isOn }) => {
  const toggle = createToggle(outcome);
  await run(toggle);
  expect(toggle.shown()).toBe(isOn);
});

test('sends "off" for a toggle that was never loaded, even though it already looks turned off', async () => {
  const { sent, shown, tap } = createToggle();
  expect(shown()).toBe(false);
  await tap(false);
  expect(sent).toEqual([false]);
});
