import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { fileStoreKey, uploadSettings } from '../../local_backend/shop/uploads/accounts.ts';
import { AuthenticationEventNetworkError } from '../blocs/events/bloc_auth_event';
import { LabelScanCameraToggle } from '../blocs/events/bloc_label_scan_event';
import { LabelScanBloc } from '../blocs/label_scan_bloc';
import { deploymentSettings } from '../deployment_settings';
import { appLifecycle } from '../platform/app_lifecycle.fake';
import { camera } from '../platform/camera.fake';
import { pictureReducer } from '../platform/picture_reducer.fake';
import { inAppPhotos } from '../platform/in_app_photos.fake';
import { coreRoutes } from '../routes/core_routes';
import { DioService } from '../services/dio_service';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { somePage } from '../testing/some_page';
import { AppNavigation } from '../widgets/navigation/app_navigation';

const scanRequest = 'POST v1/query';
const noAccess = 'Please ensure the app has access to the Camera in Settings';
const bestMatch = "Here's the best match...";
const tips = "Your photo didn't return any results this time";
const question = 'Still no joy… can you give us a hand?';

const press = async (role: 'button' | 'tab' | 'link', name: string | RegExp) => {
  await userEvent.press(screen.getAllByRole(role, { name }).at(-1)!);
  await settle();
};
const scan = () => press('button', 'Scan wine label');
const isWaiting = () => screen.queryByRole('progressbar') !== null;
const isShown = (text: string) => screen.queryByText(text) !== null;

async function openScanTab(responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses);
  DioService.create(shop.client);
  jest.spyOn(shop.session, 'filepickerAccessKey', 'get').mockReturnValue(fileStoreKey);
  await render(<AppNavigation first={coreRoutes.shell} />);
  await settle(5_000);
  expect([camera.isOn, camera.promptCount]).toEqual([false, 0]);
  await press('tab', 'Scan');
  await settle();
  return shop;
}

beforeEach(() => {
  camera.reset();
  pictureReducer.reset();
  jest.spyOn(pictureReducer, 'toJpeg').mockResolvedValue(Uint8Array.of(0xff, 0xd8, 0xff, 0));
  Object.assign(deploymentSettings, uploadSettings('https://api.uk-prod.tavirwines.example'));
});

afterEach(() => {
  const remainingFiles = [...inAppPhotos.files];
  if (remainingFiles.length > 0)
    throw new Error(`Still on the device: ${remainingFiles.join(', ')}`);
  endLifetime('customer');
  endLifetime('app');
});

test('keeps the camera on only while its preview is visible', async () => {
  const { control } = await openScanTab();
  expect(camera.isOn).toBe(true);

  await press('tab', 'Home');
  expect(camera.isOn).toBe(false);
  await press('tab', 'Scan');
  expect(camera.isOn).toBe(true);

  for (const isOn of [false, true]) {
    await act(() => LabelScanBloc.instance().emitEvent(new LabelScanCameraToggle(isOn)));
    await settle();
    expect(camera.isOn).toBe(isOn);
  }

  await act(() => appLifecycle.suspend());
  expect(camera.isOn).toBe(false);
  await act(() => appLifecycle.resume());
  await settle();
  expect(camera.isOn).toBe(true);

  await act(() => void rootNavigator.push(somePage, {}));
  await settle();
  expect(camera.isOn).toBe(false);
  await act(() => void rootNavigator.pop());
  await settle();
  expect(camera.isOn).toBe(true);

  await control('scan', { finds: 'nothing' });
  await scan();
  expect([isShown(tips), camera.isOn]).toEqual([true, false]);
  await press('button', 'Try again');
  expect([isShown(tips), camera.isOn, camera.promptCount]).toEqual([false, true, 1]);
});

test('starts the camera when the customer returns after granting access, or after another app has released the camera', async () => {
  camera.grantsAccess = false;
  await openScanTab();
  expect([isShown(noAccess), camera.promptCount]).toEqual([true, 1]);

  // The customer leaves the app to grant access in the phone's settings.
  await act(() => appLifecycle.suspend());
  camera.isGranted = true;
  await act(() => appLifecycle.resume());
  await settle();
  expect([isShown(noAccess), camera.isOn]).toEqual([false, true]);

  // While the scan tab is closed, another app starts to use the camera.
  await press('tab', 'Home');
  camera.isBroken = true;
  await press('tab', 'Scan');
  expect([isShown(noAccess), camera.isOn]).toEqual([true, false]);
  camera.isBroken = false;
  await press('tab', 'Home');
  await press('tab', 'Scan');
  expect([isShown(noAccess), camera.isOn]).toEqual([false, true]);
});

test('requests access to the camera again when the tab is reopened, but not when the app resumes', async () => {
  camera.grantsAccess = false;
  await openScanTab();
  await act(() => appLifecycle.suspend());
  await act(() => appLifecycle.resume());
  await settle();
  expect(camera.promptCount).toBe(1);
  await press('tab', 'Home');
  camera.grantsAccess = true;
  await press('tab', 'Scan');
  expect([isShown(noAccess), camera.isOn, camera.promptCount]).toEqual([false, true, 2]);
});

test('scans a label only once on a double tap, and shows the best match', async () => {
  const { calls, holdResponses } = await openScanTab();
  const release = holdResponses(scanRequest);
  const button = screen.getByRole('button', { name: 'Scan wine label' });
  await userEvent.press(button);
  await userEvent.press(button);
  await settle();
  expect([isWaiting(), camera.isOn]).toEqual([true, false]);
  expect(calls.filter((call) => call === scanRequest)).toHaveLength(1);

  await act(() => void release(0));
  await settle();
  expect(isShown(bestMatch)).toBe(true);
  await press('link', /Old Bush Garnacha/);
  expect(calls.filter((call) => call === 'GET wines/marisol-vega-garnacha-2023')).toHaveLength(2);
});

test.each<[string, (respond: () => Promise<void>) => Promise<void>, boolean]>([
  [
    'ignores a scan result that arrives while another tab is open',
    async (respond) => {
      await press('tab', 'Home');
      await respond();
      await press('tab', 'Scan');
    },
    false,
  ],
  [
    'ignores a scan result that arrives while another page is on top',
    async (respond) => {
      await act(() => void rootNavigator.push(somePage, {}));
      await settle();
      await respond();
      await act(() => void rootNavigator.pop());
      await settle();
    },
    false,
  ],
  [
    'opens a scan result that arrives after the customer has returned to the tab',
    async (respond) => {
      await press('tab', 'Home');
      await press('tab', 'Scan');
      expect(camera.isOn).toBe(false);
      await respond();
    },
    true,
  ],
])('%s', async (_, whileScanning, opensResults) => {
  const { holdResponses } = await openScanTab();
  const release = holdResponses(scanRequest);
  await scan();
  await whileScanning(async () => {
    await act(() => void release(0));
    await settle();
  });
  expect([isShown(bestMatch), camera.isOn]).toEqual([opensResults, !opensResults]);
});

test('offers to send the photo to the shop after every second scan in a row without a result', async () => {
  const { control, shop } = await openScanTab();
  await control('scan', { finds: 'nothing' });
  await scan();
  await press('button', 'Try again');
  await scan();
  expect([isShown(tips), isShown(question), inAppPhotos.files.size]).toEqual([false, true, 1]);

  await press('button', 'Send');
  expect(isShown('Sent, thank you!')).toBe(true);
  await userEvent.press(screen.getByRole('button', { name: "Don't send" }));
  expect(isShown(question)).toBe(true);
  await settle(2_000);
  expect([isShown(question), inAppPhotos.files.size]).toEqual([false, 0]);
  expect(shop.shop.uploads.find('picture-1')).toBeDefined();

  await scan();
  expect([isShown(tips), isShown(question)]).toEqual([true, false]);
  await press('button', 'Search for bottle name');
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Search');
});

test('opens the results after "Retry" if the scan got no response', async () => {
  const { responses, reports } = await openScanTab({ [scanRequest]: noResponse });
  await scan();
  expect([isWaiting(), camera.isOn, reports]).toEqual([false, true, [expect.anything()]]);
  delete responses[scanRequest];
  const { bloc, event } = (reports[0] as AuthenticationEventNetworkError).request;
  await act(() => bloc!.emitEvent(event!));
  await settle();
  expect(isShown(bestMatch)).toBe(true);
});

test('shows an error if taking a photo fails, unless the customer has left the tab', async () => {
  const { reports } = await openScanTab();
  camera.expose = () => Promise.reject(new Error('The camera is too hot'));
  await scan();
  expect(reports).toEqual([
    new AuthenticationEventNetworkError('The camera is too hot', false, {}, 0),
  ]);

  camera.expose = () => new Promise((resolve) => setTimeout(resolve, 3_000));
  await scan();
  await press('tab', 'Home');
  await settle(3_000);
  await press('tab', 'Scan');
  expect([camera.isOn, reports.length]).toEqual([true, 1]);

  camera.expose = () => new Promise((resolve) => setTimeout(resolve, 15_000));
  await scan();
  await settle(15_000);
  expect([reports.length, inAppPhotos.files.size]).toEqual([2, 0]);

  jest.spyOn(pictureReducer, 'toJpeg').mockRejectedValue(new Error('Out of memory'));
  camera.expose = async () => {};
  await scan();
  expect([isShown('Failure'), isShown('Out of memory')]).toEqual([true, true]);
});

test('keeps the camera preview during a scan if a screen reader is on, instead of replacing it with a spinner', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const { holdResponses } = await openScanTab();
  const release = holdResponses(scanRequest);
  await scan();
  expect([camera.isOn, isWaiting()]).toEqual([true, false]);
  await act(() => void release(0));
  await settle();
  expect(isShown(bestMatch)).toBe(true);
});
