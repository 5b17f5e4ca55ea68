import { hmac } from '@noble/hashes/hmac.js';
import type { CHash } from '@noble/hashes/utils.js';

const utf8 = new TextEncoder();

/** Returns the HMAC with which external services verify a request, in Base64. */
export const signatureOf = (text: string, key: string, hash: CHash): string =>
  btoa(String.fromCharCode(...hmac(hash, utf8.encode(key), utf8.encode(text))));
