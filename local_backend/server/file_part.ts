import { file, type BackendResponse } from './backend_response.ts';

/**
 * Returns the part of a file that the `Range` header requests. iPhones only play films from servers that support this.
 */
export function partOf(
  storedFile: { bytes: Uint8Array; type: string },
  range: string | undefined,
): BackendResponse {
  const { bytes } = storedFile;
  const response = file(storedFile);
  const headers = { ...response.headers, 'accept-ranges': 'bytes' };
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
  if (from === '' && to === '') return { ...response, headers };
  const last = bytes.length - 1;
  // `bytes=-N` requests the last N bytes.
  const start = from === '' ? Math.max(0, bytes.length - Number(to)) : Number(from);
  const end = from === '' || to === '' ? last : Math.min(Number(to), last);
  if (start > end) {
    return { status: 416, headers: { 'content-range': `bytes */${bytes.length}` }, body: '' };
  }
  return {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${bytes.length}` },
    body: bytes.subarray(start, end + 1),
  };
}
