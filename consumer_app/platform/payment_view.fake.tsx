import { useEffect } from 'react';
import { View } from 'react-native';
import type { PaymentViewProps } from './payment_view';

/** Records which payment pages were opened, and fires the events of the latest page. */
export const paymentView = {
  opened: [] as string[],
  /** Simulates that the page opens a URL. Returns true if the app allows it. */
  navigate: (_url: string, _isEmbedded?: boolean): boolean => false,
  fail: (_status?: number): void => {},
};

export function PaymentView({ url, label, mayLoad, onFailed }: PaymentViewProps) {
  useEffect(() => void paymentView.opened.push(url), [url]);
  useEffect(() => {
    paymentView.navigate = mayLoad;
    paymentView.fail = onFailed;
  });
  return <View aria-label={label} />;
}
