import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { PendingOrderService } from '../../services/pending_order_service';
import { usePreventBack } from '../navigation/use_prevent_back';

/**
 * How long "back" is ignored after the page has opened, in milliseconds. A customer who goes back earlier than that
 * meant to leave the previous page.
 */
const minDisplayTime = 1_000;

/**
 * Prevents the customer from missing the confirmation of their order. Ignores "back" until they have seen the page for
 * a second. If the session expires, the login page opens only after this page has closed.
 */
export function useMinimumDisplayTime(): void {
  const isFocused = useIsFocused();
  const [wasSeen, setWasSeen] = useState(false);
  usePreventBack(!wasSeen);
  useEffect(() => AuthenticationBloc.instance().pages.keepOpen(), []);
  useEffect(() => {
    if (!isFocused || wasSeen) return;
    const timer = setTimeout(() => {
      PendingOrderService.instance().forget();
      setWasSeen(true);
    }, minDisplayTime);
    return () => clearTimeout(timer);
  }, [isFocused, wasSeen]);
}
