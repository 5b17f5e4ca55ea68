import type { Call } from './route.ts';

const jpegStart = Buffer.from([0xff, 0xd8, 0xff]);

export const isJpeg = (bytes: Uint8Array): boolean =>
  jpegStart.equals(bytes.subarray(0, jpegStart.length));

/** Returns the uploaded file from the form field with this name. That field must be the last one in the form. */
export function fileOf({ bytes = new Uint8Array(), headers }: Call, field: string) {
  const boundary = /boundary="?([^";]+)/.exec(String(headers['content-type']))?.[1];
  if (boundary === undefined) return undefined;
  const form = Buffer.from(bytes.buffer, bytes.byteOffset, bytes.length);
  const head = form.indexOf(`name="${field}"; filename=`);
  const start = form.indexOf('\r\n\r\n', head) + 4;
  const end = form.lastIndexOf(`\r\n--${boundary}--`);
  return head >= 0 && start >= 4 && end >= start ? form.subarray(start, end) : undefined;
}
