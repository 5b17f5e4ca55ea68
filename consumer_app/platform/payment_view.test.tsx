import { render } from '@testing-library/react-native';
import type { WebViewProps } from 'react-native-webview';
import { PaymentView } from './payment_view';

const mockShown: WebViewProps[] = [];
jest.mock('react-native-webview', () => ({
  WebView(props: WebViewProps) {
    mockShown.push(props);
    return null;
  },
}));

const unheard = { onShown: () => {}, onFailed: () => {} };
const address = 'https://shop.example/threeds/verify';

test('a new token leaves the page as it is', async () => {
  const props = { address, label: 'Card', mayLoad: () => true, ...unheard };
  const { rerender } = await render(<PaymentView {...props} headers={{ Authorization: 'old' }} />);
  await rerender(<PaymentView {...props} headers={{ Authorization: 'new' }} />);
  expect(mockShown.map(({ source }) => source)).toEqual([
    mockShown[0]?.source,
    mockShown[0]?.source,
  ]);
});

type Request = Parameters<NonNullable<WebViewProps['onShouldStartLoadWithRequest']>>[0];

test.each([
  ['Android, which names no frame', {}, false],
  ['a page on iOS', { isTopFrame: true }, false],
  ['a frame on iOS', { isTopFrame: false }, true],
])('is asked for the link of %s', async (_, frame, isEmbedded) => {
  const mayLoad = jest.fn(() => false);
  await render(
    <PaymentView address={address} headers={{}} label="Card" mayLoad={mayLoad} {...unheard} />,
  );
  const request = { url: 'bankapp://check/77', ...frame } as Request;
  expect(mockShown.at(-1)?.onShouldStartLoadWithRequest?.(request)).toBe(false);
  expect(mayLoad).toHaveBeenCalledWith('bankapp://check/77', isEmbedded);
});

test('a page whose process the phone has ended has failed, and new windows are asked for, too', async () => {
  const onFailed = jest.fn();
  const mayLoad = jest.fn(() => false);
  const props = { address, headers: {}, label: 'Card', mayLoad, onShown: () => {}, onFailed };
  await render(<PaymentView {...props} />);
  const shown = mockShown.at(-1);
  shown?.onContentProcessDidTerminate?.({} as never);
  shown?.onRenderProcessGone?.({} as never);
  expect(onFailed.mock.calls).toEqual([[], []]);
  shown?.onOpenWindow?.({ nativeEvent: { targetUrl: 'bankapp://check/77' } } as never);
  expect(mayLoad).toHaveBeenCalledWith('bankapp://check/77');
});
