import { hmac } from '@noble/hashes/hmac.js';
import type { CHash } from '@noble/hashes/utils.js';

const utf8 = new TextEncoder();

/** Shows a service outside that a request is from somebody who knows the key. */
export const signatureOf = (text: string, key: string, hash: CHash): string =>
  btoa(String.fromCharCode(...hmac(hash, utf8.encode(key), utf8.encode(text))));
