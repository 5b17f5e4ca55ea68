import { addressWithScheme } from '../../services/auth/environments';
import { int, jsonModel, text } from '../../shared/json_model';
import { leavesItsPath } from '../../shared/web_address';

export enum WallMediaType {
  image = 'WallMediaType.image',
  video = 'WallMediaType.video',
  invalid = 'WallMediaType.invalid',
}

const types: Readonly<Record<string, WallMediaType>> = {
  IMAGE: WallMediaType.image,
  VIDEO: WallMediaType.video,
};

/** None while nobody knows where the media lie, nor for a name that leads out of there. */
function addressIn(folder: string, file: string): string {
  const address = folder && addressWithScheme(`${folder}${file}`);
  return leavesItsPath(address) ? '' : address;
}

/**
 * A photo or a film of a post. Its addresses begin with the paths that came with the wall, and which
 * `WallService` keeps.
 */
export class WallMedia extends jsonModel({
  id: int,
  mediaType: text,
  /** Of a film: the names of its files, with "|" between them. */
  mediaId: text,
  videoThumbnailId: text,
}) {
  get type(): WallMediaType {
    return types[this.mediaType ?? ''] ?? WallMediaType.invalid;
  }

  getWallImageUrl(imagePath: string): string {
    return addressIn(imagePath, this.mediaId ?? '');
  }

  /** None when no file of the film can be played. */
  getVideoMediaUrl(videoPath: string): string | undefined {
    const file = this.mediaId?.split('|').find((name) => name.includes('.mp4'));
    return file && addressIn(videoPath, file);
  }

  /** The still of a film. */
  getVideoThumbnailUrl(videoPath: string): string {
    return addressIn(videoPath, `${this.videoThumbnailId ?? ''}_1.jpg`);
  }
}
