import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { PendingOrderService } from '../../services/pending_order_service';
import { usePreventBack } from '../navigation/use_prevent_back';

/** Whoever presses "back" in the moment when the thanks appear has not read them. */
const readingTime = 1_000;

/** Neither the end of the session nor a tap that comes too late takes the thanks away unread. */
export function useThanks(): void {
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
