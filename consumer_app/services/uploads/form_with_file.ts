interface FormFile {
  readonly field: string;
  readonly name: string;
  readonly type: string;
  readonly bytes: Uint8Array;
  /** The form's text fields, which are sent before the file. */
  readonly texts?: Readonly<Record<string, string>>;
  /** The text that separates the form's fields, random by default. Set this if the receiver expects a fixed text. */
  readonly boundary?: string;
}

const utf8 = new TextEncoder();

const randomBoundary = () =>
  `tavir${Date.now().toString(36)}${Math.random().toString(36).slice(2)}`;

/**
 * Builds the body of a request that sends a form with one file. On phones, `FormData` can't contain a file that is only
 * in memory.
 */
export function formWithFile(file: FormFile) {
  const { field, name, type, bytes, texts = {}, boundary = randomBoundary() } = file;
  const partHeader = (fieldName: string) =>
    `--${boundary}\r\nContent-Disposition: form-data; name="${fieldName}"`;
  const head = utf8.encode(
    Object.entries(texts)
      .map(([textName, text]) => `${partHeader(textName)}\r\n\r\n${text}\r\n`)
      .join('') + `${partHeader(field)}; filename="${name}"\r\nContent-Type: ${type}\r\n\r\n`,
  );
  const end = utf8.encode(`\r\n--${boundary}--`);
  const body = new Uint8Array(head.length + bytes.length + end.length);
  body.set(head);
  body.set(bytes, head.length);
  body.set(end, head.length + bytes.length);
  return { body, contentType: `multipart/form-data; boundary=${boundary}` };
}
