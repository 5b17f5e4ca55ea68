import { runInNewContext } from 'node:vm';
import { Platform } from 'react-native';

test('a page on an iPhone hears that the customer has refused their position', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const { keptFromPages } = jest.requireActual('./kept_from_pages');
  class Geolocation {}
  const { injectedJavaScriptBeforeContentLoaded: script } = keptFromPages;
  runInNewContext(script, { Geolocation, setTimeout: (run: () => void) => run() });
  const refuse = jest.fn();
  (new Geolocation() as typeof navigator.geolocation).getCurrentPosition(() => {}, refuse);
  expect(refuse).toHaveBeenCalledWith(expect.objectContaining({ code: 1 }));
});
