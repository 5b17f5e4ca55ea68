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

class BegunDetails extends jsonModel({
  typed: record(() => TypedDetails),
  /** While the camera takes a photo. */
  filesBefore: list(text),
}) {}

type Typed = Partial<Record<keyof TypedDetails, string>>;

/**
 * Brings a photo for the customer's profile, or false where the app may not use the camera. Android can end the app
 * while another one is in front: what was typed has to outlast that.
 */
export async function pickProfilePhoto(
  source: PhotoSource,
  typed: Typed,
): Promise<PickedFile | false | undefined> {
  const isTaken = source === 'camera';
  const begun = { typed, ...(isTaken && { filesBefore: photoPicker.filesOfCamera() }) };
  preferences.writeText(key, JSON.stringify(begun)).catch(reportError);
  try {
    return await (isTaken ? photoPicker.take() : photoPicker.pick('photo'));
  } finally {
    preferences.delete(key).catch(reportError);
  }
}

/** What was typed when the app was ended meanwhile, and the photo that was chosen. */
export async function recoverDetails() {
  const stored = await preferences.readText(key);
  if (stored === undefined) return undefined;
  await preferences.delete(key);
  const { filesBefore, typed = {} } = BegunDetails.fromJson(JSON.parse(stored));
  return { typed, photo: await photoPicker.findLost(filesBefore) };
}
