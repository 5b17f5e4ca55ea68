import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { PendingOrderService } from '../../services/pending_order_service';
import { usePreventBack } from '../navigation/use_prevent_back';

/**
 * Ignore "back" for this many milliseconds after the page has opened: a customer who goes back so early meant to leave
 * the previous page.
 */
const readingTime = 1_000;

/**
 * Prevents the customer from missing the confirmation of their order. Ignores "back" until they have seen the page for
 * a second. If the session expires, the login page opens only after this page has closed.
 */
export function useMinimumDisplayTime(): void {
  const isInSight = useIsFocused();
  const [isRead, setIsRead] = useState(false);
  usePreventBack(!isRead);
  useEffect(() => AuthenticationBloc.instance().pages.keepOpen(), []);
  useEffect(() => {
    if (!isInSight || isRead) return;
    const timer = setTimeout(() => {
      PendingOrderService.instance().forget();
      setIsRead(true);
    }, readingTime);
    return () => clearTimeout(timer);
  }, [isInSight, isRead]);
}
