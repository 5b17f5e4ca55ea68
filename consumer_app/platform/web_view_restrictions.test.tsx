import { runInNewContext } from 'node:vm';
import { Platform } from 'react-native';

test("denies web pages the customer's position on iOS", () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const { webViewRestrictions } = jest.requireActual('./web_view_restrictions');
  class Geolocation {}
  const { injectedJavaScriptBeforeContentLoaded: script } = webViewRestrictions;
  const page = { navigator: { geolocation: new Geolocation() as typeof navigator.geolocation } };
  runInNewContext(script, { ...page, setTimeout: (run: () => void) => run() });
  const refuse = jest.fn();
  page.navigator.geolocation.getCurrentPosition(() => {}, refuse);
  expect(refuse).toHaveBeenCalledWith(expect.objectContaining({ code: 1 }));
});
