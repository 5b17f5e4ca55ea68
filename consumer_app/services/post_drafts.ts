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

/** A post that the customer has begun to write. */
export interface PostDraft {
  readonly comment: string;
  readonly images: readonly MediaFile[];
  readonly video?: MediaFile | undefined;
}

const file: Reader<MediaFile> = (value) => {
  const { name, uri } = object(value);
  return { uri: text(uri), name: optional(text, name) };
};

/** What has to outlast the app, while another one is in front. */
class StoredDraft extends jsonModel({
  place: text,
  comment: text,
  images: list(file),
  video: file,
  /** What the customer was choosing. */
  kind: text,
}) {}

const key = customerPreferences.begunPost;

const nothing: PostDraft = { comment: '', images: [] };

const placeOf = ({ urlString, wallPostType }: Wall) => `${wallPostType}/${urlString}`;

const mediaOf = ({ images, video }: PostDraft) => (video ? [...images, video] : images);

const withFile = (draft: PostDraft, kind: MediaKind, file: MediaFile): PostDraft =>
  kind === 'film' ? { ...draft, video: file } : { ...draft, images: [...draft.images, file] };

/** A copy that stays behind must not make a post look as if it had failed. */
function discard(file: MediaFile): void {
  try {
    photoPicker.discard(file);
  } catch (error) {
    reportError(error);
  }
}

/** What the customer has begun to write on each wall, until it stands there or the app ends. */
export class PostDrafts {
  static readonly instance = singleton('customer', () => new PostDrafts());

  private readonly drafts = new Map<string, PostDraft>();

  find(wall: Wall): PostDraft {
    return this.drafts.get(placeOf(wall)) ?? nothing;
  }

  write(wall: Wall, comment: string): void {
    this.change(wall, { ...this.find(wall), comment });
  }

  /** Adds a photo, or takes another film. It ends when that is there, or the customer has left without one. */
  async pick(wall: Wall, kind: MediaKind): Promise<void> {
    // Android can end the app while its picker is in front.
    const stored = { ...this.find(wall), place: placeOf(wall), kind };
    preferences.writeText(key, JSON.stringify(stored)).catch(reportError);
    try {
      const file = await photoPicker.pick(kind);
      if (file) this.change(wall, withFile(this.find(wall), kind, file));
    } finally {
      preferences.delete(key).catch(reportError);
    }
  }

  /** Brings back what the customer had written when the app was ended behind its picker, and what they chose. */
  async recover(): Promise<void> {
    const stored = await preferences.readText(key);
    if (stored === undefined) return;
    await preferences.delete(key);
    const draft = StoredDraft.fromJson(JSON.parse(stored));
    const { comment = '', images = [], kind, place = '', video } = draft;
    const written = this.drafts.get(place) ?? { comment, images, video };
    const chosen = await photoPicker.findLost();
    const withChosen = chosen && withFile(written, kind === 'film' ? 'film' : 'photo', chosen);
    this.drafts.set(place, withChosen ?? written);
  }

  /** Leaves only the text. */
  dropMedia(wall: Wall): void {
    this.change(wall, { ...nothing, comment: this.find(wall).comment });
  }

  delete(wall: Wall): void {
    this.change(wall, nothing);
  }

  private change(wall: Wall, draft: PostDraft): void {
    const kept = new Set(mediaOf(draft));
    const gone = mediaOf(this.find(wall)).filter((file) => !kept.has(file));
    this.drafts.set(placeOf(wall), draft);
    gone.forEach(discard);
  }
}
