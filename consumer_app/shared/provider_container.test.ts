import {
  ProviderContainer,
  autoDisposedProvider,
  keptProvider,
  override,
  singletonProvider,
} from './provider_container';
import { endLifetime, singleton } from './singletons';

const turn = () => Promise.resolve();

test('a kept value stays; another is forgotten when its last watcher has gone', async () => {
  const container = new ProviderContainer();
  const kept = keptProvider(() => ({}));
  const brief = autoDisposedProvider(() => ({}));
  const [keptValue, briefValue] = [container.read(kept), container.read(brief)];
  expect(container.read(brief)).toBe(briefValue);

  const stops = [container.subscribe(kept, () => {}), container.subscribe(brief, () => {})];
  stops.forEach((stop) => stop());
  await turn();
  expect(container.read(kept)).toBe(keptValue);
  expect(container.read(brief)).not.toBe(briefValue);
});

test('a view that changes places within a turn keeps the value', async () => {
  const container = new ProviderContainer();
  const brief = autoDisposedProvider(() => ({}));
  const value = container.read(brief);
  container.subscribe(brief, () => {})();
  container.subscribe(brief, () => {});
  await turn();
  expect(container.read(brief)).toBe(value);
});

test('a change reaches whoever watches, through other providers too', () => {
  let name = 'Emma';
  let change!: () => void;
  const source = keptProvider((ref) => {
    ref.follow((onChange) => {
      change = onChange;
      return () => {};
    });
    return name;
  });
  const greeting = autoDisposedProvider((ref) => `Hello ${ref.watch(source)}`);
  const container = new ProviderContainer();
  const onChange = jest.fn();
  container.subscribe(greeting, onChange);
  name = 'Tom';
  change();
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(container.read(greeting)).toBe('Hello Tom');
});

test('an override holds in its scope only, and the rest is shared', () => {
  const picture = autoDisposedProvider<string | undefined>(() => undefined);
  const shared = keptProvider(() => ({}));
  const app = new ProviderContainer();
  const scope = new ProviderContainer([override(picture, () => 'own')], app);
  expect([app.read(picture), scope.read(picture)]).toEqual([undefined, 'own']);
  expect(scope.read(shared)).toBe(app.read(shared));
});

test('views move to the successor of a singleton when the next customer comes', () => {
  const basket = singleton('customer', () => ({}));
  const provider = singletonProvider(basket);
  const container = new ProviderContainer();
  const onChange = jest.fn();
  container.subscribe(provider, onChange);
  const former = container.read(provider);
  endLifetime('customer');
  expect(onChange).toHaveBeenCalled();
  expect(container.read(provider)).not.toBe(former);
  expect(container.read(provider)).toBe(basket());
});
