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

/** After a picture has changed behind its address, such as the customer's own photo. */
export async function reloadPictures(): Promise<void> {
  await clearPictureCache();
  version += 1;
  listeners.notify();
}

const readVersion = () => version;

export const usePictureVersion = (): number =>
  useSyncExternalStore(listeners.add, readVersion, readVersion);

/** For a picture that has failed: the session may have ended, and the next sign-in brings another token. */
export function useSignIn(hasFailed: boolean, onSignIn: () => void): void {
  const tell = useEffectEvent(onSignIn);
  useEffect(() => {
    if (!hasFailed) return;
    // The token follows the customer.
    return AuthService.instance().followCustomer(() => afterFrame(() => tell()));
  }, [hasFailed]);
}

/**
 * For a picture that got no answer: the connection may be there again when a request gets through, or when the
 * customer comes back to the page or to the app.
 */
export function useReturn(isLost: boolean, onReturn: () => void): void {
  const page = useContext(NavigationContext);
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    if (!isLost) return;
    const retry = () => tell();
    const stops = [
      HttpService.instance().connection.onReturn(retry),
      appLifecycle.listen({ onResume: retry, onSuspend: () => {} }),
      page?.addListener('focus', retry),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [isLost, page]);
}
