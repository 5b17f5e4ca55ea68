import { useSyncExternalStore } from 'react';
import { forgetPictures } from '../../platform/network_picture';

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
