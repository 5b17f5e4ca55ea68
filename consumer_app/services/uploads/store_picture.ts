import type { Caller } from '../../blocs/bloc_event_state_base';
import { urlWithScheme } from '../auth/environments';
import { DioService } from '../dio_service';
import { HttpService } from '../http_service';
import { WallService } from '../wall_service';
import type { MediaFile } from './media_file';
import { reportIf } from '../http/result';

/**
 * Uploads a picture to the file store, and returns its URL. After a failure, returns `undefined`, and shows an error
 * only if `isWanted()` still returns true.
 */
export async function storePicture(
  file: MediaFile,
  caller: Caller,
  isWanted: () => boolean,
): Promise<string | undefined> {
  const wall = WallService.instance();
  try {
    if (!(await wall.prepareUploads(caller, { onFailure: reportIf(isWanted) }))) return undefined;
    const key = await DioService.instance().uploadImage(file, wall.kPolicy, wall.kSignature);
    if (!key) throw new Error('The file store gives no name');
    return urlWithScheme(wall.kImagePath + key);
  } catch (error) {
    if (isWanted()) HttpService.instance().handleFailedUpload(error, caller);
    return undefined;
  }
}
