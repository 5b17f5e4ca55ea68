import { fileStoreKey, uploadSettings } from '../../local_backend/shop/uploads/accounts.ts';
import { deploymentSettings } from '../deployment_settings';
import { filmUpload } from '../platform/film_upload.fake';
import { pictureReducer } from '../platform/picture_reducer.fake';
import { DioService } from '../services/dio_service';
import { formWithFile } from '../services/uploads/form_with_file';
import type { MediaFile } from '../services/uploads/media_file';
import { localShop } from './local_shop';

const origin = 'https://api.uk-prod.tavirwines.example';

export const jpeg = Uint8Array.of(0xff, 0xd8, 0xff, 0, 10, 13, 200);

/** Returns a file that the fake device accepts as a picture. */
export function photoNamed(name: string): MediaFile {
  const photo = { uri: `file:///${name}`, name };
  pictureReducer.files.set(photo.uri, jpeg);
  return photo;
}

/** The local back end, with the external services to which the app uploads photos and films. */
export async function shopWithUploads() {
  pictureReducer.reset();
  filmUpload.reset();
  Object.assign(deploymentSettings, uploadSettings(origin));
  const shop = await localShop();
  filmUpload.respond = async (_, url) => {
    const form = formWithFile({ field: 'file', name: 'video', type: 'video/mp4', bytes: jpeg });
    const headers = { 'content-type': form.contentType, host: new URL(url).host };
    return shop.client.send({ method: 'POST', url, headers, body: form.body });
  };
  jest.spyOn(shop.session, 'filepickerAccessKey', 'get').mockReturnValue(fileStoreKey);
  return { ...shop, dio: DioService.create(shop.client) };
}
