import { runInNewContext } from 'node:vm';
import { Platform } from 'react-native';

test('denies web pages the customer’s position on iOS', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const { keptFromPages } = jest.requireActual('./kept_from_pages');
  class Geolocation {}
  const { injectedJavaScriptBeforeContentLoaded: script } = keptFromPages;
  const page = { navigator: { geolocation: new Geolocation() as typeof navigator.geolocation } };
  runInNewContext(script, { ...page, setTimeout: (run: () => void) => run() });
  const refuse = jest.fn();
  page.navigator.geolocation.getCurrentPosition(() => {}, refuse);
  expect(refuse).toHaveBeenCalledWith(expect.objectContaining({ code: 1 }));
});
