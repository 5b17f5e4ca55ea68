import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { PendingOrderService } from '../../services/pending_order_service';
import { usePreventBack } from '../navigation/use_prevent_back';

/** A "back" press within this time was meant for the previous page. */
const readingTime = 1_000;

/** Keeps the page open until the customer has seen it for a second, even if the session expires. */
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
