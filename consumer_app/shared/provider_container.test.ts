import {
  ProviderContainer,
  autoDisposedProvider,
  permanentProvider,
  override,
  singletonProvider,
} from './provider_container';
import { endLifetime, singleton } from './singletons';

const nextMicrotask = () => Promise.resolve();

test('drops a value when its last watcher unsubscribes, unless the value is permanent', async () => {
  const container = new ProviderContainer();
  const permanent = permanentProvider(() => ({}));
  const autoDisposed = autoDisposedProvider(() => ({}));
  const [permanentValue, autoDisposedValue] = [
    container.read(permanent),
    container.read(autoDisposed),
  ];
  expect(container.read(autoDisposed)).toBe(autoDisposedValue);

  const stops = [
    container.subscribe(permanent, () => {}),
    container.subscribe(autoDisposed, () => {}),
  ];
  stops.forEach((stop) => stop());
  await nextMicrotask();
  expect(container.read(permanent)).toBe(permanentValue);
  expect(container.read(autoDisposed)).not.toBe(autoDisposedValue);
});

test('keeps an auto-disposed value if its only watcher unsubscribes and immediately subscribes again', async () => {
  const container = new ProviderContainer();
  const autoDisposed = autoDisposedProvider(() => ({}));
  const value = container.read(autoDisposed);
  container.subscribe(autoDisposed, () => {})();
  container.subscribe(autoDisposed, () => {});
  await nextMicrotask();
  expect(container.read(autoDisposed)).toBe(value);
});

test('recreates a value and notifies its watcher when a value that it depends on changes', () => {
  let name = 'Emma';
  let change!: () => void;
  const source = permanentProvider((ref) => {
    ref.subscribe((onChange) => {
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

test('overrides a value only within its scope, and shares all others', () => {
  const picture = autoDisposedProvider<string | undefined>(() => undefined);
  const shared = permanentProvider(() => ({}));
  const app = new ProviderContainer();
  const scope = new ProviderContainer([override(picture, () => 'own')], app);
  expect([app.read(picture), scope.read(picture)]).toEqual([undefined, 'own']);
  expect(scope.read(shared)).toBe(app.read(shared));
});

test('recreates a singleton and notifies its watchers when the customer signs out', () => {
  const basket = singleton('customer', () => ({}));
  const provider = singletonProvider(basket);
  const container = new ProviderContainer();
  const onChange = jest.fn();
  container.subscribe(provider, onChange);
  const previous = container.read(provider);
  endLifetime('customer');
  expect(onChange).toHaveBeenCalled();
  expect(container.read(provider)).not.toBe(previous);
  expect(container.read(provider)).toBe(basket());
});
