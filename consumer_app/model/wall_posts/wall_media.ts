import { urlWithScheme } from '../../services/auth/environments';
import { int, jsonModel, text } from '../../shared/json_model';
import { hasPathTraversal } from '../../shared/url';

export enum WallMediaType {
  image = 'WallMediaType.image',
  video = 'WallMediaType.video',
  invalid = 'WallMediaType.invalid',
}

const types: Readonly<Record<string, WallMediaType>> = {
  IMAGE: WallMediaType.image,
  VIDEO: WallMediaType.video,
};

/**
 * Returns the URL of a file. Returns an empty text while the folder is unknown, and for names with a path traversal,
 * such as "../".
 */
function urlIn(folder: string, file: string): string {
  const url = folder && urlWithScheme(`${folder}${file}`);
  return hasPathTraversal(url) ? '' : url;
}

/**
 * A photo or a film in a post. This record only contains file names. The folders are in `WallResponse`, and
 * `WallService` caches them.
 */
export class WallMedia extends jsonModel({
  id: int,
  mediaType: text,
  /** The file name of a photo. For a film, the names of all its files, separated by "|". */
  mediaId: text,
  videoThumbnailId: text,
}) {
  get type(): WallMediaType {
    return types[this.mediaType ?? ''] ?? WallMediaType.invalid;
  }

  getWallImageUrl(imagePath: string): string {
    return urlIn(imagePath, this.mediaId ?? '');
  }

  /** Returns `undefined` if none of the film's files can be played. */
  getVideoMediaUrl(videoPath: string): string | undefined {
    const file = this.mediaId?.split('|').find((name) => name.includes('.mp4'));
    return file && urlIn(videoPath, file);
  }

  getVideoThumbnailUrl(videoPath: string): string {
    return urlIn(videoPath, `${this.videoThumbnailId ?? ''}_1.jpg`);
  }
}
