import { installErrorHandler } from '../../shared/error_reporter';
import { settled } from '../../testing/bloc_states';
import { Loadable } from './loadable';

/** Creates a `Loadable` whose requests stay in flight until the test responds to them, in any order. */
function createLoadable() {
  const wine = new Loadable<string>();
  const resolvers: ((value: string | undefined | Promise<never>) => void)[] = [];
  const newValues: string[] = [];
  const load = async () => {
    const states = wine.load(
      () => new Promise<string | undefined>((resolve) => void resolvers.push(resolve)),
      () => {},
      (value) => newValues.push(value),
    );
    for await (const _ of states);
  };
  const respond = async (request: number, value: string | undefined | Promise<never>) => {
    resolvers[request]!(value);
    await settled();
  };
  return { wine, respond, load, newValues };
}

test('keeps the value while reloading, and after a failed reload', async () => {
  const { respond, load, wine } = createLoadable();
  void load();
  expect(wine).toMatchObject({ value: undefined, isLoading: true });
  await respond(0, undefined);
  expect(wine).toMatchObject({ value: undefined, hasFailed: true, isLoading: false });
  void load();
  expect(wine).toMatchObject({ hasFailed: false, isLoading: true });
  await respond(1, 'Rioja');
  void load();
  expect(wine).toMatchObject({ value: 'Rioja', isLoading: true });
  await respond(2, undefined);
  expect(wine).toMatchObject({ value: 'Rioja', hasFailed: true, isLoading: false });
});

test('ignores a response if the response to a newer request has already arrived', async () => {
  const { respond, load, newValues, wine } = createLoadable();
  for (let request = 0; request < 4; request++) void load();
  await respond(1, 'second');
  expect(wine).toMatchObject({ value: 'second', isLoading: true });
  await respond(0, 'first');
  await respond(2, undefined);
  expect(wine).toMatchObject({ value: 'second', hasFailed: false, isLoading: true });
  await respond(3, 'last');
  expect(wine).toMatchObject({ value: 'last', hasFailed: false, isLoading: false });
  expect(newValues).toEqual(['second', 'last']);
});

test('reports an exception in a request, and counts the request as failed', async () => {
  const reported: unknown[] = [];
  installErrorHandler((error) => reported.push(error));
  const { respond, load, wine } = createLoadable();
  void load();
  await respond(0, Promise.reject(new Error('unreadable')));
  expect(reported).toEqual([new Error('unreadable')]);
  expect(wine).toMatchObject({ hasFailed: true, isLoading: false });
});
