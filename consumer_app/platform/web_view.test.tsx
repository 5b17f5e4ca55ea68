import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Platform, Text } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { WebView } from './web_view';
import type { WebViewControls } from './web_view';

let mockShown: WebViewProps;
jest.mock('react-native-webview', () => ({
  WebView(props: WebViewProps) {
    mockShown = props;
    return null;
  },
}));
const { createOnShouldStartLoadWithRequest, defaultOriginWhitelist } = jest.requireActual(
  'react-native-webview/lib/WebViewShared',
);

const mayLoad = jest.fn((_address: string) => false);
const ref = createRef<WebViewControls>();

beforeEach(() =>
  render(
    <WebView
      ref={ref}
      address="https://blog.example"
      label="Page"
      mayLoad={mayLoad}
      isOwn={(address) => address.startsWith('https://shop.example')}
      onChange={() => {}}
      failure={<Text>Gone</Text>}
      isInspectable={false}
    />,
  ),
);

test.each(['https://blog.example/2', 'tavirwines://basket', 'tel:1'])('asks for %s', (url) => {
  const decide = jest.fn();
  const { originWhitelist = defaultOriginWhitelist, onShouldStartLoadWithRequest } = mockShown;
  createOnShouldStartLoadWithRequest(
    decide,
    originWhitelist,
    onShouldStartLoadWithRequest,
  )({ nativeEvent: { url, lockIdentifier: 7 } });
  expect(mayLoad).toHaveBeenLastCalledWith(url, 'https://blog.example', false);
  expect(decide).toHaveBeenCalledWith(false, url, 7);
});

test('on iPhones a foreign page leads elsewhere in its own name until the next one is there', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const own = 'https://shop.example/offers';
  const addition = 'https://shop.example/mobileapp/addtobasket/1';
  const foreign = 'https://blog.example';
  for (const [url, loading, from] of [
    [own, true, foreign],
    [own, false, own],
    [foreign, true, foreign],
  ] as const) {
    await act(() => mockShown.onNavigationStateChange?.({ url, loading } as never));
    mockShown.onShouldStartLoadWithRequest?.({ url: addition, isTopFrame: true } as never);
    expect(mayLoad).toHaveBeenLastCalledWith(addition, from, false);
  }
});

test.each(['onContentProcessDidTerminate', 'onRenderProcessGone'] as const)(
  'a page whose process the phone has ended (%s) can be loaded again',
  async (end) => {
    const nativeEvent = { url: 'https://blog.example/2', loading: false };
    await act(() => mockShown.onNavigationStateChange?.(nativeEvent as never));
    await act(() => (mockShown[end] as () => void)());
    expect(screen.getByText('Gone')).toBeOnTheScreen();
    await act(() => ref.current?.reload());
    expect(screen.queryByText('Gone')).toBeNull();
    expect(mockShown.source).toEqual({ uri: nativeEvent.url });
  },
);
