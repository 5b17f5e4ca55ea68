import { RuleService } from '../rule_service';
import { scriptedBackEnd, someCaller } from '../../testing/back_end';
import { deviceInfo } from '../../platform/device_info.fake';

async function checkVersion(current: string, texts?: Record<string, string>) {
  const objects = Object.entries(texts ?? {}).map(([name, labelText]) => ({ name, labelText }));
  const { session } = scriptedBackEnd({
    'GET content/assortment': texts ? { data: { objects } } : { status: 404, data: {} },
  });
  session.ruleService = RuleService.instance();
  jest.spyOn(deviceInfo, 'packageInfo').mockResolvedValue({ version: current, buildNumber: '1' });
  return session.checkVersionIsValid(someCaller);
}

test.each([
  ['5.10.0', '5.9.3', true],
  ['5.10.0', '5.10.0', false],
  ['5.99.99', '6.0.0', false],
  ['5.10.0', '5.10.0.7', false],
  ['5.10', '9.9.9', true],
  // The minimum can't be parsed, so the customer can continue to use the app.
  ['5.10.0-rc', '1.0.0', false],
])(
  'compares the minimum version %s with the current version %s (too old: %s)',
  async (minimumVersion, current, isOld) => {
    expect((await checkVersion(current, { minimumVersion })).isOld).toBe(isOld);
  },
);

test("recommends the update of an old version, or requires it if the shop's editors have decided so", async () => {
  const old = { minimumVersion: '2.0.0' };
  expect(await checkVersion('1.0.0', old)).toMatchObject({
    warnOnly: true,
    updateMessage:
      'Your app is on an old version. Please update the app to get all the latest features and fixes.',
  });
  const required = { ...old, warnOnly: 'yes', updateMessage: 'Please update' };
  expect(await checkVersion('1.0.0', required)).toMatchObject({
    isOld: true,
    warnOnly: false,
    updateMessage: 'Please update',
  });
  expect(await checkVersion('1.0.0')).toEqual({ isOld: false, warnOnly: true });
});
