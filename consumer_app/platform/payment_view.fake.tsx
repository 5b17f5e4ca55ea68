import { useEffect } from 'react';
import { View } from 'react-native';
import type { PaymentViewProps } from './payment_view';

/** Records which payment pages were opened, and fires the events of the latest page. */
export const paymentView = {
  opened: [] as string[],
  /** Simulates that the page opens a URL. Returns true if the app allows it. */
  lead: (_address: string, _isEmbedded?: boolean): boolean => false,
  show: (): void => {},
  fail: (_status?: number): void => {},
};

export function PaymentView({ url, label, mayLoad, onShown, onFailed }: PaymentViewProps) {
  useEffect(() => void paymentView.opened.push(url), [url]);
  useEffect(() => {
    paymentView.lead = mayLoad;
    paymentView.show = onShown;
    paymentView.fail = onFailed;
  });
  return <View aria-label={label} />;
}
