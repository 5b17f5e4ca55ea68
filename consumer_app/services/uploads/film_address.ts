import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { hostOf } from '../../shared/web_address';

/** The account with the video service. Each region has its own. */
export interface VideoServiceSettings {
  readonly address: string;
  readonly accessKey: string;
  readonly secretKey: string;
  readonly cloudId: string;
}

const two = (number: number) => String(number).padStart(2, '0');

const localTime = (date: Date): string =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}T` +
  `${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}.` +
  String(date.getMilliseconds()).padStart(3, '0');

const utf8 = new TextEncoder();

const signatureOf = (text: string, key: string): string =>
  btoa(String.fromCharCode(...hmac(sha256, utf8.encode(key), utf8.encode(text))));

/** Where a film goes, signed. The service signs another path than the one it is asked at, and encodes times twice. */
export function filmAddress(
  { address, accessKey, secretKey, cloudId }: VideoServiceSettings,
  now = new Date(),
): string {
  const timestamp = localTime(now).replaceAll(':', '%253A');
  const query = `access_key=${accessKey}&cloud_id=${cloudId}&timestamp=${timestamp}`;
  const signature = signatureOf(
    ['POST', hostOf(address), '/videos.json', query].join('\n'),
    secretKey,
  );
  return `${address}/v2/videos.json?${query}&signature=${encodeURIComponent(signature)}`;
}
