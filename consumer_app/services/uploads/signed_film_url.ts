import { sha256 } from '@noble/hashes/sha2.js';
import { hostOf } from '../../shared/url';
import { signatureOf } from './signature';

/** The URL and keys of the account at the video service. Each region has its own account. */
export interface VideoServiceSettings {
  readonly address: string;
  readonly accessKey: string;
  readonly secretKey: string;
  readonly cloudId: string;
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

const localTime = (date: Date): string =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}T` +
  `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}:${twoDigits(date.getSeconds())}.` +
  String(date.getMilliseconds()).padStart(3, '0');

/**
 * Returns the signed URL for uploading a film. The signature covers a different path than the URL, and timestamps are
 * encoded twice, as the service expects.
 */
export function signedFilmUrl(
  { address, accessKey, secretKey, cloudId }: VideoServiceSettings,
  now = new Date(),
): string {
  const timestamp = localTime(now).replaceAll(':', '%253A');
  const query = `access_key=${accessKey}&cloud_id=${cloudId}&timestamp=${timestamp}`;
  const signature = signatureOf(
    ['POST', hostOf(address), '/videos.json', query].join('\n'),
    secretKey,
    sha256,
  );
  return `${address}/v2/videos.json?${query}&signature=${encodeURIComponent(signature)}`;
}
