import { deploymentSettings } from '../deployment_settings';
import { Response } from '../model/response';
import { FilepickerResponse } from '../model/wall_posts/filepicker_response';
import { PandastreamResponse } from '../model/wall_posts/pandastream_response';
import { filmUpload } from '../platform/film_upload';
import { pictureReducer } from '../platform/picture_reducer';
import { platformHttpClient, withTimeLimit } from '../shared/http_client';
import type { HttpClient, HttpRequest } from '../shared/http_client';
import { AuthService } from './auth_service';
import { HttpService } from './http_service';
import { RegionService } from './region_service';
import { signedFilmUrl } from './uploads/signed_film_url';
import { formWithFile } from './uploads/form_with_file';
import { pictureType } from './uploads/media_file';
import type { MediaFile } from './uploads/media_file';
import { abortWhenStalled } from './uploads/abort_when_stalled';

const photoTimeLimit = 60_000;
const wallPhotoSize = { width: 1000, quality: 100 };
const profilePhotoWidth = 300;
/** The maximum size of a profile photo, in bytes. `reduceProfilePhoto` reduces the quality of larger photos. */
const maxProfilePhotoBytes = 500_000;

export class RefusedUpload extends Error {
  constructor(readonly status: number) {
    super(`The upload was refused with ${status}`);
  }
}

/**
 * Uploads pictures and films, mostly to external services. Doesn't report failures or resend uploads: callers do that.
 */
export class DioService {
  private static shared: DioService | undefined;

  private constructor(private readonly client: HttpClient) {}

  static create(client: HttpClient = platformHttpClient): DioService {
    return (this.shared = new DioService(client));
  }

  static instance(): DioService {
    return (this.shared ??= new DioService(platformHttpClient));
  }

  /** Uploads a film, and returns its name at the video service. */
  async uploadVideo({ uri }: MediaFile): Promise<string> {
    const settings = deploymentSettings.videoServices[RegionService.instance().regionString];
    if (!settings) throw new Error('This build has no account with the video service');
    const url = signedFilmUrl(settings);
    const response = await HttpService.instance().trackUpload(
      abortWhenStalled((options) => filmUpload.send(uri, url, options)),
    );
    return requireFileName(PandastreamResponse.fromJson(parseBody(response)).path);
  }

  /** Uploads a picture, and returns its name in the file store. Returns `undefined` if the file is not a picture. */
  async uploadImage(
    file: MediaFile,
    policy: string,
    signature: string,
  ): Promise<string | undefined> {
    const key = AuthService.instance().filepickerAccessKey;
    if (!key) throw new Error('This build has no account with the file store');
    const body = await pictureReducer.toJpeg(file.uri, wallPhotoSize);
    if (!body) return undefined;
    const { fileStore } = deploymentSettings;
    const response = await this.post({
      url: `${fileStore}/api/store/S3?key=${key}&signature=${signature}&policy=${policy}`,
      headers: { 'Content-Type': pictureType(file) },
      body,
    });
    return requireFileName(FilepickerResponse.fromJson(response).key);
  }

  /** Returns true if the back end has accepted the new photo. */
  async uploadProfileImage(file: MediaFile, url: string): Promise<boolean> {
    // Read the session's headers before reducing the photo, which takes a while. If another customer signs in during
    // that time, the photo must not become theirs.
    const headers = HttpService.instance().appendHeaders();
    const bytes = await reduceProfilePhoto(file);
    const form = formWithFile({ field: 'data', name: 'image', type: pictureType(file), bytes });
    const response = await this.post({
      url,
      headers: { ...headers, 'Content-Type': form.contentType },
      body: form.body,
    });
    return Response.fromJson(response).metaData?.responseCode === 200;
  }

  private async post(request: Omit<HttpRequest, 'method'>): Promise<unknown> {
    const response = await HttpService.instance().trackUpload(
      withTimeLimit(photoTimeLimit, (signal) =>
        this.client.send({ method: 'POST', ...request }, signal),
      ),
    );
    return parseBody(response);
  }
}

async function reduceProfilePhoto({ uri }: MediaFile): Promise<Uint8Array> {
  for (let quality = 85; ; quality -= 20) {
    const bytes = await pictureReducer.toJpeg(uri, { width: profilePhotoWidth, quality });
    if (!bytes) throw new Error('This file is no picture');
    if (bytes.length < maxProfilePhotoBytes || quality <= 5) return bytes;
  }
}

function requireFileName(name: string | undefined): string {
  if (!name) throw new Error('The upload was taken, but not kept');
  return name;
}

function parseBody({ status, body }: { status: number; body: string }): unknown {
  if (status < 200 || status > 299) throw new RefusedUpload(status);
  return JSON.parse(body);
}
