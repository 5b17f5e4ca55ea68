import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';

/** Reads JSON that is stored on the device. Returns `undefined` if it is missing or can't be parsed. */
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
