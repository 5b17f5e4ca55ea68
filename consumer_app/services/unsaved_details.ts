import { photoPicker } from '../platform/photo_picker';
import type { PickedFile } from '../platform/photo_picker';
import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { jsonModel, list, record, text } from '../shared/json_model';
import { customerPreferences } from './auth/customer_preferences';

export type PhotoSource = 'camera' | 'library';

const key = customerPreferences.begunDetails;

class TypedDetails extends jsonModel({
  firstName: text,
  lastName: text,
  newEmail: text,
  confirmation: text,
  contactNumber: text,
  contactMobile: text,
  title: text,
  birthday: text,
}) {}

class UnsavedDetails extends jsonModel({
  typed: record(() => TypedDetails),
  /**
   * The names of the camera's files before the customer takes a photo. If Android terminates the app, the new photo is
   * the file that is not among these.
   */
  filesBefore: list(text),
}) {}

type Typed = Partial<Record<keyof TypedDetails, string>>;

/**
 * Opens the camera or the photo picker for a profile photo. Returns false if the app may not use the camera, and
 * `undefined` if the customer cancels. Stores the typed details while the camera or picker is open, since Android may
 * terminate the app.
 */
export async function pickProfilePhoto(
  source: PhotoSource,
  typed: Typed,
): Promise<PickedFile | false | undefined> {
  const usesCamera = source === 'camera';
  const unsaved = { typed, ...(usesCamera && { filesBefore: photoPicker.listCameraFiles() }) };
  preferences.writeText(key, JSON.stringify(unsaved)).catch(reportError);
  try {
    return await (usesCamera ? photoPicker.take() : photoPicker.pick('photo'));
  } finally {
    preferences.delete(key).catch(reportError);
  }
}

/**
 * If Android has terminated the app while the camera or the photo picker was open, returns the typed details, and the
 * photo if it is found.
 */
export async function recoverDetails() {
  const stored = await preferences.readText(key);
  if (stored === undefined) return undefined;
  await preferences.delete(key);
  const { filesBefore, typed = {} } = UnsavedDetails.fromJson(JSON.parse(stored));
  return { typed, photo: await photoPicker.findLost(filesBefore) };
}
