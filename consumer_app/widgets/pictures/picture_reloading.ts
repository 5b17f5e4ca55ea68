import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { appLifecycle } from '../../platform/app_lifecycle';
import { clearPictureCache } from '../../platform/network_picture';
import { AuthService } from '../../services/auth_service';
import { HttpService } from '../../services/http_service';
import { afterFrame } from '../../shared/after_frame';
import { Listeners } from '../../shared/listeners';

let version = 0;
const listeners = new Listeners<void>();

/**
 * Clears the picture cache and reloads every `CoverImage`. Call after a picture has changed but kept its URL, such as
 * the customer's photo.
 */
export async function reloadPictures(): Promise<void> {
  await clearPictureCache();
  version += 1;
  listeners.notify();
}

const readVersion = () => version;

export const usePictureVersion = (): number =>
  useSyncExternalStore(listeners.add, readVersion, readVersion);

/**
 * Calls `onRetry` for a failed picture when the customer's data changes, such as after a sign-in. The picture may have
 * failed because the access token had expired.
 */
export function useRetryAfterCustomerChange(hasFailed: boolean, onRetry: () => void): void {
  const retry = useEffectEvent(onRetry);
  useEffect(() => {
    if (!hasFailed) return;
    // Wait a frame before the retry: `followCustomer` notifies just before the new access token is set.
    return AuthService.instance().followCustomer(() => afterFrame(() => retry()));
  }, [hasFailed]);
}

/**
 * Retries a picture after its response was lost: when the connection is back, or when the customer returns to the page
 * or the app.
 */
export function useRetryWhenLost(isLost: boolean, onRetry: () => void): void {
  const navigation = useContext(NavigationContext);
  const retryLatest = useEffectEvent(onRetry);
  useEffect(() => {
    if (!isLost) return;
    const retry = () => retryLatest();
    const stops = [
      HttpService.instance().connection.onReconnect(retry),
      appLifecycle.listen({ onResume: retry, onSuspend: () => {} }),
      navigation?.addListener('focus', retry),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [isLost, navigation]);
}
