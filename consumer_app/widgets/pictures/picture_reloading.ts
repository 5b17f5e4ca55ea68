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
 * Clears the picture cache and reloads all pictures. Call after a picture has changed but kept its URL, such as the
 * customer's photo.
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
 * If a picture has failed, calls `onSignIn` after the next sign-in, or after another change of the customer's data. The
 * cause may have been an expired access token.
 */
export function useSignIn(hasFailed: boolean, onSignIn: () => void): void {
  const tell = useEffectEvent(onSignIn);
  useEffect(() => {
    if (!hasFailed) return;
    // Wait a frame before the retry: `followCustomer` notifies just before the new access token is set.
    return AuthService.instance().followCustomer(() => afterFrame(() => tell()));
  }, [hasFailed]);
}

/**
 * Calls `onReturn` to retry a picture whose response was lost. Does so when any request succeeds again, or when the
 * customer returns to the page or the app.
 */
export function useRetryWhenLost(isLost: boolean, onReturn: () => void): void {
  const page = useContext(NavigationContext);
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    if (!isLost) return;
    const retry = () => tell();
    const stops = [
      HttpService.instance().connection.onReconnect(retry),
      appLifecycle.listen({ onResume: retry, onSuspend: () => {} }),
      page?.addListener('focus', retry),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [isLost, page]);
}
