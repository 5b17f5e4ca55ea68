import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Platform, Text } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { WebView } from './web_view';
import type { WebViewControls } from './web_view';

let mockView: WebViewProps;
jest.mock('react-native-webview', () => ({
  WebView(props: WebViewProps) {
    mockView = props;
    return null;
  },
}));
const { createOnShouldStartLoadWithRequest, defaultOriginWhitelist } = jest.requireActual(
  'react-native-webview/lib/WebViewShared',
);

const mayLoad = jest.fn((_url: string, _from?: string) => false);
const ref = createRef<WebViewControls>();

beforeEach(() =>
  render(
    <WebView
      ref={ref}
      url="https://blog.example"
      label="Page"
      mayLoad={mayLoad}
      isOwn={(url) => url.startsWith('https://shop.example')}
      addCustomerId={(url) => `${url}?hashedId=7`}
      onChange={() => {}}
      failure={<Text>Gone</Text>}
      isInspectable={false}
    />,
  ),
);

afterEach(() => void jest.restoreAllMocks());

test.each(['https://blog.example/2', 'tavirwines://basket', 'tel:1'])(
  'asks `mayLoad` whether to open %s',
  (url) => {
    const decide = jest.fn();
    const { originWhitelist = defaultOriginWhitelist, onShouldStartLoadWithRequest } = mockView;
    createOnShouldStartLoadWithRequest(
      decide,
      originWhitelist,
      onShouldStartLoadWithRequest,
    )({ nativeEvent: { url, lockIdentifier: 7 } });
    expect(mayLoad).toHaveBeenLastCalledWith(url, 'https://blog.example', false);
    expect(decide).toHaveBeenCalledWith(false, url, 7);
  },
);

const own = 'https://shop.example/offers';
const foreign = 'https://blog.example';

/**
 * Simulates a tap on a link. Returns the URL that the view passes to `mayLoad` as `from`: the page that contains the
 * link.
 */
function pageOfLink() {
  const url = 'https://shop.example/mobileapp/addtobasket/1';
  mockView.onShouldStartLoadWithRequest?.({ url, isTopFrame: true } as never);
  return mayLoad.mock.lastCall?.[1];
}

test('attributes links to an untrusted page until the next page has loaded (iOS)', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  for (const [event, url, loading, from] of [
    // The shop's page was requested, but the untrusted page still runs. `loading` is not true yet.
    ['onLoadStart', own, false, foreign],
    // The untrusted page has changed its history, which also fires `onLoad`. The shop's page is still loading.
    ['onLoad', own, true, foreign],
    ['onLoad', own, false, own],
    ['onLoadStart', foreign, false, foreign],
  ] as const) {
    await act(() => mockView[event]?.({ nativeEvent: { url, loading } } as never));
    expect(pageOfLink()).toBe(from);
  }
});

test('attributes links to an untrusted page even before that page has loaded', async () => {
  await act(() => mockView.onLoadStart?.({ nativeEvent: { url: own } } as never));
  mayLoad.mockReturnValueOnce(true);
  mockView.onShouldStartLoadWithRequest?.({ url: foreign } as never);
  expect(pageOfLink()).toBe(foreign);
});

test.each(['onContentProcessDidTerminate', 'onRenderProcessGone'] as const)(
  "shows an error if the system has killed the page's process, until the page is reloaded (%s)",
  async (killEvent) => {
    const nativeEvent = { url: 'https://blog.example/2', loading: false };
    await act(() => mockView.onLoad?.({ nativeEvent } as never));
    await act(() => (mockView[killEvent] as () => void)());
    expect(screen.getByText('Gone')).toBeOnTheScreen();
    await act(() => ref.current?.reload());
    expect(screen.queryByText('Gone')).toBeNull();
    expect(mockView.source).toEqual({ uri: `${nativeEvent.url}?hashedId=7` });
  },
);
