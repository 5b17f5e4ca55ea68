interface FormFile {
  readonly field: string;
  readonly name: string;
  readonly type: string;
  readonly bytes: Uint8Array;
}

const utf8 = new TextEncoder();

/** A form with one file in it. On phones a request takes bytes, and no form of the browser's kind. */
export function formWithFile({ field, name, type, bytes }: FormFile) {
  const boundary = `tavir${Date.now().toString(36)}${Math.random().toString(36).slice(2)}`;
  const head = utf8.encode(
    `--${boundary}\r\nContent-Disposition: form-data; name="${field}"; filename="${name}"\r\n` +
      `Content-Type: ${type}\r\n\r\n`,
  );
  const end = utf8.encode(`\r\n--${boundary}--\r\n`);
  const body = new Uint8Array(head.length + bytes.length + end.length);
  body.set(head);
  body.set(bytes, head.length);
  body.set(end, head.length + bytes.length);
  return { body, contentType: `multipart/form-data; boundary=${boundary}` };
}
