import { useEffect } from 'react';
import { View } from 'react-native';
import type { PaymentViewProps } from './payment_view';

/** For tests: the pages that were opened, and ways to let the last one lead on or fail. */
export const paymentView = {
  opened: [] as string[],
  /** Whether the page may go there. */
  lead: (_address: string, _isEmbedded?: boolean): boolean => false,
  show: (): void => {},
  fail: (_status?: number): void => {},
};

export function PaymentView({ address, label, mayLoad, onShown, onFailed }: PaymentViewProps) {
  useEffect(() => void paymentView.opened.push(address), [address]);
  useEffect(() => {
    paymentView.lead = mayLoad;
    paymentView.show = onShown;
    paymentView.fail = onFailed;
  });
  return <View aria-label={label} />;
}
