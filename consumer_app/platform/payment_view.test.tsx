import { render } from '@testing-library/react-native';
import type { WebViewProps } from 'react-native-webview';
import { PaymentView } from './payment_view';

const mockViews: WebViewProps[] = [];
jest.mock('react-native-webview', () => ({
  WebView(props: WebViewProps) {
    mockViews.push(props);
    return null;
  },
}));

const noCallbacks = { onLoadEnd: () => {}, onFailed: () => {} };
const url = 'https://shop.example/threeds/verify';

test('does not reload the payment page when the access token changes', async () => {
  const props = { url, label: 'Card', mayLoad: () => true, ...noCallbacks };
  const { rerender } = await render(<PaymentView {...props} headers={{ Authorization: 'old' }} />);
  await rerender(<PaymentView {...props} headers={{ Authorization: 'new' }} />);
  expect(mockViews.map(({ source }) => source)).toEqual([
    mockViews[0]?.source,
    mockViews[0]?.source,
  ]);
});

type Request = Parameters<NonNullable<WebViewProps['onShouldStartLoadWithRequest']>>[0];

test.each([
  ['a page on Android, which never sends isTopFrame', {}, false],
  ['a page on iOS', { isTopFrame: true }, false],
  ['a frame on iOS', { isTopFrame: false }, true],
])(
  'calls `mayLoad` before a link opens, and passes whether it opens in a frame: %s',
  async (_, frame, isEmbedded) => {
    const mayLoad = jest.fn(() => false);
    await render(
      <PaymentView url={url} headers={{}} label="Card" mayLoad={mayLoad} {...noCallbacks} />,
    );
    const request = { url: 'bankapp://check/77', ...frame } as Request;
    expect(mockViews.at(-1)?.onShouldStartLoadWithRequest?.(request)).toBe(false);
    expect(mayLoad).toHaveBeenCalledWith('bankapp://check/77', isEmbedded);
  },
);

test("notifies the app when the system kills the page's process, or when a link is about to open a new window", async () => {
  const onFailed = jest.fn();
  const mayLoad = jest.fn(() => false);
  const props = { url, headers: {}, label: 'Card', mayLoad, onLoadEnd: () => {}, onFailed };
  await render(<PaymentView {...props} />);
  const view = mockViews.at(-1);
  view?.onContentProcessDidTerminate?.({} as never);
  view?.onRenderProcessGone?.({} as never);
  expect(onFailed.mock.calls).toEqual([[], []]);
  view?.onOpenWindow?.({ nativeEvent: { targetUrl: 'bankapp://check/77' } } as never);
  expect(mayLoad).toHaveBeenCalledWith('bankapp://check/77');
});
