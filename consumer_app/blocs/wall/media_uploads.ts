import { DioService } from '../../services/dio_service';
import { HttpService } from '../../services/http_service';
import type { MediaFile } from '../../services/uploads/media_file';
import { WallService } from '../../services/wall_service';
import type { ReadOptions } from '../../services/wall_service';
import { wallUploadTexts } from '../../strings/uk/wall_texts';
import type { Caller } from '../bloc_event_state_base';
import type { NewPost } from '../events/bloc_wall_post_event';

/** Uploads the photos and the film of a post to the services that store them. */
export class MediaUploads {
  /** The names that the services have given to uploaded files. A retry uses them instead of uploading again. */
  private readonly uploadedNames = new WeakMap<MediaFile, string>();

  /**
   * Uploads the photos and the film of a post. Returns the fields that refer to them in the request that sends the
   * post. If an upload fails, shows an error and returns `undefined`.
   */
  async send(
    { images, video }: NewPost,
    caller: Caller,
    options: ReadOptions,
  ): Promise<object | undefined> {
    const service = WallService.instance();
    if (images?.length && !(await service.prepareUploads(caller, options))) return undefined;
    const { kPolicy, kSignature } = service;
    const dio = DioService.instance();
    const imageKeys: string[] = [];
    try {
      for (const image of images ?? []) {
        const key = await this.uploadOnce(image, () => dio.uploadImage(image, kPolicy, kSignature));
        if (key === undefined) return this.reportUnreadablePhoto(caller);
        imageKeys.push(key);
      }
      const film = video && (await this.uploadOnce(video, () => dio.uploadVideo(video)));
      return {
        ...(images && { imageKey: imageKeys.join(',') }),
        ...(video && { pandaVideoId: film }),
      };
    } catch (error) {
      HttpService.instance().handleFailedUpload(error, caller);
      return undefined;
    }
  }

  private async uploadOnce(file: MediaFile, send: () => Promise<string | undefined>) {
    const name = this.uploadedNames.get(file) ?? (await send());
    if (name !== undefined) this.uploadedNames.set(file, name);
    return name;
  }

  /** Shows an error without "Retry", because another attempt would fail, too. */
  private reportUnreadablePhoto(caller: Caller): undefined {
    HttpService.instance().showError(wallUploadTexts.unreadablePhoto, caller);
  }
}
