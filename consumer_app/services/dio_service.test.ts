import { AuthenticationEventRequestReauth } from '../blocs/events/bloc_auth_event';
import { deploymentSettings } from '../deployment_settings';
import { filmUpload } from '../platform/film_upload.fake';
import { pictureReducer } from '../platform/picture_reducer.fake';
import type { HttpRequest } from '../shared/http_client';
import { someCaller } from '../testing/back_end';
import { jpeg, photoNamed, shopWithUploads } from '../testing/uploads';
import { BasketService } from './basket_service';
import { DioService } from './dio_service';

const otherCustomer = 'isla.moncrieff@example.com';

async function startUploads() {
  const shop = await shopWithUploads();
  const requests: HttpRequest[] = [];
  const dio = DioService.create({
    send(request, signal) {
      requests.push(request);
      return shop.client.send(request, signal);
    },
  });
  return { ...shop, dio, requests, photo: photoNamed('photo.png') };
}

test("resizes and uploads photos for a wall, but skips files that aren't pictures", async () => {
  const { dio, photo, requests, shop } = await startUploads();
  const { policy, signature } = shop.shop.uploads.permission();
  const key = await dio.uploadImage(photo, policy, signature);
  expect(shop.shop.uploads.find(key!)?.bytes).toEqual(jpeg);
  expect(pictureReducer.reduced).toEqual([{ uri: photo.uri, width: 1000, quality: 100 }]);
  expect(requests[0]!.headers).toEqual({ 'Content-Type': 'image/png' });

  await expect(dio.uploadImage(photo, policy, 'another')).rejects.toThrow('403');
  expect(await dio.uploadImage({ uri: 'file:///notes.txt' }, policy, signature)).toBeUndefined();
  expect(requests).toHaveLength(2);
});

test('uploads a profile photo for the customer who chose it, even if another customer signs in before the upload', async () => {
  const { dio, photo, shop, session } = await startUploads();
  const url = session.buildAuthenticatedUrl('customer/upload_image' as never);
  const customer = shop.shop.customerByEmail(session.customer!.emailAddress!);
  jest.spyOn(pictureReducer, 'toJpeg').mockImplementationOnce(async () => {
    await session.login('Vineyard7!', undefined, undefined, { customerEmail: otherCustomer });
    return jpeg;
  });
  expect(await dio.uploadProfileImage(photo, url)).toBe(true);
  expect(customer?.photo).toEqual(jpeg);
  await expect(dio.uploadProfileImage({ uri: 'file:///notes.txt' }, url)).rejects.toThrow(
    'no picture',
  );
});

test('signs the URL for the upload of a film as the video service expects', async () => {
  const { dio } = await startUploads();
  expect(await dio.uploadVideo({ uri: 'file:///film.mov' })).toMatch(/^film-\d+\.mp4$/);
  deploymentSettings.videoServices = {};
  await expect(dio.uploadVideo({ uri: 'file:///film.mov' })).rejects.toThrow('no account');
});

test('aborts a film upload only after a minute without progress', async () => {
  const { dio } = await startUploads();
  jest.useFakeTimers();
  let report: ((sent: number) => void) | undefined;
  let signal: AbortSignal | undefined;
  filmUpload.respond = (_uri, _address, options) => {
    ({ onProgress: report, signal } = options);
    return new Promise(() => {});
  };
  const failure = dio.uploadVideo({ uri: 'file:///film.mov' }).catch((error: Error) => error.name);
  for (const sent of [1, 2, 3]) {
    await jest.advanceTimersByTimeAsync(55_000);
    report?.(sent);
  }
  expect(signal?.aborted).toBe(false);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(signal?.aborted).toBe(true);
  expect(await failure).toBe('TimeOutError');
  jest.useRealTimers();
});

test('prompts for the password without leaving the page if the session expires during a film upload', async () => {
  const { control, dio, reports } = await startUploads();
  jest.useFakeTimers();
  filmUpload.respond = () => new Promise(() => {});
  void dio.uploadVideo({ uri: 'file:///film.mov' });
  await control('expire');
  void BasketService.instance().fetchSummary(someCaller);
  await jest.advanceTimersByTimeAsync(2_000);
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
  jest.useRealTimers();
});
