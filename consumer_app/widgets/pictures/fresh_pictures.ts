import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { forgetPictures } from '../../platform/network_picture';
import { AuthService } from '../../services/auth_service';
import { afterFrame } from '../../shared/after_frame';

let edition = 0;
const listeners = new Set<() => void>();

/** After a picture has changed behind its address, such as the customer's own photo. */
export async function reloadPictures(): Promise<void> {
  await forgetPictures();
  edition += 1;
  for (const onChange of [...listeners]) onChange();
}

function subscribe(onChange: () => void): () => void {
  listeners.add(onChange);
  return () => void listeners.delete(onChange);
}

const readEdition = () => edition;

export const usePictureEdition = (): number =>
  useSyncExternalStore(subscribe, readEdition, readEdition);

/** For a picture that has failed: the session may have ended, and the next sign-in brings another token. */
export function useSignIn(hasFailed: boolean, onSignIn: () => void): void {
  const tell = useEffectEvent(onSignIn);
  useEffect(() => {
    if (!hasFailed) return;
    // The token follows the customer.
    return AuthService.instance().followCustomer(() => afterFrame(() => tell()));
  }, [hasFailed]);
}
