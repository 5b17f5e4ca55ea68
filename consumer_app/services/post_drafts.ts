import { photoPicker } from '../platform/photo_picker';
import type { MediaKind } from '../platform/photo_picker';
import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { jsonModel, list, object, optional, text } from '../shared/json_model';
import type { Reader } from '../shared/json_model';
import { singleton } from '../shared/singletons';
import { customerPreferences } from './auth/customer_preferences';
import type { MediaFile } from './uploads/media_file';
import type { Wall } from './wall_service';

/** A post that the customer has started to write. */
export interface PostDraft {
  readonly comment: string;
  readonly images: readonly MediaFile[];
  readonly video?: MediaFile | undefined;
}

const file: Reader<MediaFile> = (value) => {
  const { name, uri } = object(value);
  return { uri: text(uri), name: optional(text, name) };
};

/** A draft that is stored on the device while the photo picker is open, when Android may terminate the app. */
class StoredDraft extends jsonModel({
  place: text,
  comment: text,
  images: list(file),
  video: file,
  /** The kind of file that the customer was picking. */
  kind: text,
}) {}

const key = customerPreferences.begunPost;

const emptyDraft: PostDraft = { comment: '', images: [] };

const wallKeyOf = ({ urlString, wallPostType }: Wall) => `${wallPostType}/${urlString}`;

const mediaOf = ({ images, video }: PostDraft) => (video ? [...images, video] : images);

const withFile = (draft: PostDraft, kind: MediaKind, file: MediaFile): PostDraft =>
  kind === 'film' ? { ...draft, video: file } : { ...draft, images: [...draft.images, file] };

/** Never throws: a file that can't be deleted must not make the post look as if it had failed. */
function discard(file: MediaFile): void {
  try {
    photoPicker.discard(file);
  } catch (error) {
    reportError(error);
  }
}

/** Holds the customer's unfinished posts in memory, one for each wall. */
export class PostDrafts {
  static readonly instance = singleton('customer', () => new PostDrafts());

  private readonly drafts = new Map<string, PostDraft>();

  find(wall: Wall): PostDraft {
    return this.drafts.get(wallKeyOf(wall)) ?? emptyDraft;
  }

  write(wall: Wall, comment: string): void {
    this.change(wall, { ...this.find(wall), comment });
  }

  /**
   * Lets the customer pick a photo to add, or a film that replaces the previous one. Resolves once they have picked a
   * file or closed the picker.
   */
  async pick(wall: Wall, kind: MediaKind): Promise<void> {
    // Store the draft first, since Android may terminate the app while its picker is open.
    const stored = { ...this.find(wall), place: wallKeyOf(wall), kind };
    preferences.writeText(key, JSON.stringify(stored)).catch(reportError);
    try {
      const file = await photoPicker.pick(kind);
      if (file) this.change(wall, withFile(this.find(wall), kind, file));
    } finally {
      preferences.delete(key).catch(reportError);
    }
  }

  /** Restores the draft and the picked file if Android has terminated the app while the picker was open. */
  async recover(): Promise<void> {
    const stored = await preferences.readText(key);
    if (stored === undefined) return;
    await preferences.delete(key);
    const draft = StoredDraft.fromJson(JSON.parse(stored));
    const { comment = '', images = [], kind, place: wallKey = '', video } = draft;
    const draftWithoutFile = this.drafts.get(wallKey) ?? { comment, images, video };
    const pickedFile = await photoPicker.findLost();
    const draftWithFile =
      pickedFile && withFile(draftWithoutFile, kind === 'film' ? 'film' : 'photo', pickedFile);
    this.drafts.set(wallKey, draftWithFile ?? draftWithoutFile);
  }

  /** Removes the photos and the film from the draft. */
  dropMedia(wall: Wall): void {
    this.change(wall, { ...emptyDraft, comment: this.find(wall).comment });
  }

  delete(wall: Wall): void {
    this.change(wall, emptyDraft);
  }

  private change(wall: Wall, draft: PostDraft): void {
    const keptFiles = new Set(mediaOf(draft));
    const removedFiles = mediaOf(this.find(wall)).filter((file) => !keptFiles.has(file));
    this.drafts.set(wallKeyOf(wall), draft);
    removedFiles.forEach(discard);
  }
}
