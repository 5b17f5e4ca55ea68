import { HttpService } from '../services/http_service';
import { fileStoreKey, uploadSettings } from '../../local_backend/shop/uploads/accounts.ts';
import { deploymentSettings } from '../deployment_settings';
import { pictureReducer } from '../platform/picture_reducer.fake';
import { preferences } from '../platform/preferences.fake';
import { inAppPhotos } from '../platform/in_app_photos.fake';
import { LabelScanRules } from '../model/label_scan/label_scan_rules';
import { DioService } from '../services/dio_service';
import { WallService } from '../services/wall_service';
import { installErrorHandler } from '../shared/error_reporter';
import { noResponse, someCaller, unreachable } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { AuthenticationEventNetworkError } from './events/bloc_auth_event';
import type { HeapEventTrack } from './events/bloc_heap_event';
import {
  LabelScanEventDetect,
  LabelScanEventFetchRules,
  LabelScanEventRecord,
  LabelScanEventUploadFailedScan,
} from './events/bloc_label_scan_event';
import { LabelScanBloc } from './label_scan_bloc';

const jpeg = Uint8Array.of(0xff, 0xd8, 0xff, 0, 10, 13, 200);
const origin = 'https://api.uk-prod.tavirwines.example';

beforeEach(() => {
  installErrorHandler(() => {});
  pictureReducer.reset();
  inAppPhotos.deleteAll();
  Object.assign(deploymentSettings, uploadSettings(origin));
});

async function scanner(responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses);
  DioService.create(shop.client);
  jest.spyOn(shop.session, 'filepickerAccessKey', 'get').mockReturnValue(fileStoreKey);
  const bloc = new LabelScanBloc();
  await statesAfter(bloc, new LabelScanEventFetchRules());

  let count = 0;
  const takePhoto = () => {
    const photo = `file:///${++count}.jpg`;
    inAppPhotos.files.add(photo);
    pictureReducer.files.set(photo, jpeg);
    return new LabelScanEventDetect(photo);
  };
  /** Returns what the customer sees after the scan, and the photos that are still on the device. */
  const scan = async (event = takePhoto()) => {
    const state = (await statesAfter(bloc, event)).at(-1)!;
    const matches = state.labelScanResult?.uniqueResults;
    return {
      found: matches?.map(({ targetData }) => targetData?.formattedName) ?? flagsSet(state),
      photos: [...inAppPhotos.files],
    };
  };
  /** Returns the errors that were shown, and whether each one offers a retry. */
  const errors = () =>
    shop.reports.map((report) =>
      report instanceof AuthenticationEventNetworkError
        ? { text: report.error, canRetry: report.request.event !== undefined }
        : report,
    );
  return { ...shop, bloc, takePhoto, scan, errors };
}

test('deletes each photo after its scan, except the one that the customer may send to the shop', async () => {
  const { bloc, control, scan } = await scanner();
  await control('scan', { finds: 'twoLabelsOfOneWine' });
  expect(await scan()).toEqual({ found: ['wine-fine'], photos: [] });

  await control('scan', { finds: 'nothing' });
  expect(await scan()).toEqual({ found: [], photos: [] });
  expect(await scan()).toEqual({ found: [], photos: ['file:///3.jpg'] });
  bloc.releasePhoto();
  await settled();
  expect(inAppPhotos.files.size).toBe(0);

  // The app deletes the photo of the first scan without a result, and keeps that of the second. The next scan after
  // `releasePhoto` is a first one again.
  expect(await scan()).toEqual({ found: [], photos: [] });
  await control('scan', { finds: 'oneWine' });
  expect(await scan()).toMatchObject({ photos: [] });
  expect(pictureReducer.reduced.at(-1)).toMatchObject({ width: 400, quality: 85 });
});

test.each<[string, string, ResponseOrHandler | undefined]>([
  ['is refused, without signing out', unreachable, { status: 401 }],
  ['gets no response', unreachable, noResponse],
  ['gets an invalid response', 'There are no results', { body: '{}' }],
  ['lacks the keys of the recognition service', unreachable, undefined],
])(
  'can retry a scan that %s, although its photo was deleted from the device',
  async (_, text, response) => {
    const query = 'POST v1/query';
    const { responses, takePhoto, scan, errors } = await scanner();
    const { labelRecognition } = deploymentSettings;
    if (response) responses[query] = response;
    else deploymentSettings.labelRecognition = { ...labelRecognition, secretKey: '' };
    const event = takePhoto();
    expect(await scan(event)).toEqual({
      found: ['scan', 'cameraEnabled'],
      photos: [],
    });
    expect(errors()).toEqual([{ text, canRetry: true }]);
    expect(HttpService.instance().hasSessionExpired).toBe(false);

    delete responses[query];
    deploymentSettings.labelRecognition = labelRecognition;
    expect(await scan(event)).toMatchObject({ found: ['marisol-vega-garnacha-2023'] });
  },
);

test("deletes a photo that can't be resized", async () => {
  const { bloc } = await scanner();
  inAppPhotos.files.add('file:///broken.jpg');
  const states = await statesAfter(bloc, new LabelScanEventDetect('file:///broken.jpg'));
  expect(states.at(-1)).toMatchObject({ hasProcessingFailure: true, isProcessing: false });
  expect(inAppPhotos.files.size).toBe(0);
});

describe('after two scans without a result', () => {
  async function missedTwice(responses: Record<string, ResponseOrHandler> = {}) {
    const started = await scanner(responses);
    await started.control('scan', { finds: 'nothing' });
    await started.scan();
    await started.scan();
    const send = async () =>
      flagsSet((await statesAfter(started.bloc, new LabelScanEventUploadFailedScan())).at(-1)!);
    return { ...started, send };
  }

  test('requests upload credentials before sending the photo of an unknown label', async () => {
    const { send, shop, tracked } = await missedTwice();
    expect(await send()).toEqual(['cameraEnabled', 'uploadedFailedScan']);
    const event = tracked.at(-1) as HeapEventTrack;
    expect([event.eventName, event.properties?.()]).toEqual([
      'upload_label_scan',
      { image: 'https://localhost/uploads/picture-1' },
    ]);
    expect(shop.shop.uploads.find('picture-1')?.bytes).toEqual(jpeg);
  });

  test('renews expired upload credentials before sending the photo of an unknown label', async () => {
    const { send, shop } = await missedTwice();
    await WallService.instance().prepareMedia(someCaller);
    const later = Date.now() + 7_200_000;
    jest.spyOn(Date, 'now').mockReturnValue(later);
    expect(await send()).toContain('uploadedFailedScan');
    expect(shop.shop.uploads.find('picture-1')).toBeDefined();
    jest.mocked(Date.now).mockRestore();
  });

  test.each(['POST api/store/S3', 'GET newwall/customer/emma-harding'])(
    'sends the photo of an unknown label on a retry after %s has failed',
    async (call) => {
      const { responses, send, errors } = await missedTwice({ [call]: noResponse });
      expect(await send()).toEqual(['cameraEnabled']);
      expect(errors()).toEqual([{ text: unreachable, canRetry: true }]);
      delete responses[call];
      expect(await send()).toContain('uploadedFailedScan');
    },
  );

  test('keeps the photo of an unknown label on the device while its upload is in flight', async () => {
    let cutConnection = () => {};
    const { bloc, send, errors } = await missedTwice({
      'POST api/store/S3': () =>
        new Promise((_, reject) => {
          cutConnection = () => reject(new Error('Connection lost'));
        }),
    });
    void send();
    await settled();
    bloc.releasePhoto();
    await settled();
    expect(inAppPhotos.files.size).toBe(1);
    cutConnection();
    await settled();
    expect(inAppPhotos.files.size).toBe(0);
    expect(errors()).toEqual([]);
  });
});

test('applies the editors’ settings for scans, except invalid ones', () => {
  const texts = {
    resolutionPreset: 'High',
    useAutofocus: 'True',
    offerPhotoUpload: 'true',
    resizedImageWidth: 'wide',
    jpgEncodingQuality: '101',
    name: 'value',
  };
  let rules = new LabelScanRules().withText('resizedImageWidth', '640');
  for (const [name, text] of Object.entries(texts)) rules = rules.withText(name, text);
  expect(rules.buildEventProperties()).toEqual({
    resolution_preset: 'ResolutionPreset.medium',
    use_autofocus: 'false',
    offer_photo_upload: 'true',
    resized_image_width: '640',
    jpg_encoding_quality: '85',
  });
});

test("stores the customer's latest twelve scanned wines", async () => {
  const { bloc } = await scanner();
  for (let wine = 1; wine <= 13; wine++) bloc.emitEvent(new LabelScanEventRecord(`wine-${wine}`));
  await settled();
  const stored: string[] = JSON.parse(preferences.entries.get('recentScans')!);
  expect([stored.length, stored[0], stored.at(-1)]).toEqual([12, 'wine-13', 'wine-2']);
});
