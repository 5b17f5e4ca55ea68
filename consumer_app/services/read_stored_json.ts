import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';

/** What the device keeps under this key as JSON. Nothing where it cannot be read. */
export async function readStoredJson<T>(
  key: string,
  read: (stored: unknown) => T,
): Promise<T | undefined> {
  try {
    const text = await preferences.readText(key);
    return text === undefined ? undefined : read(JSON.parse(text));
  } catch (error) {
    reportError(error);
    return undefined;
  }
}
