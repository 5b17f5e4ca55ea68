import { AppRegion, productionConfig } from '../../app_config';
import { secureStore } from '../../platform/secure_store.fake';
import { pathSegment } from '../../shared/url';
import { AuthService } from '../auth_service';
import { hostOfEnvironment } from './environments';

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  secureStore.reset();
});

const serviceAt = (label: string, changes: Partial<typeof productionConfig> = {}) => {
  const service = AuthService.create({ ...productionConfig, ...changes });
  service.apiHostUrl = hostOfEnvironment(label);
  return service;
};

test('uses the production back end in builds for customers, even if another one is stored on the device', async () => {
  serviceAt('UK DEV').setApiHostUrl(hostOfEnvironment('UK TEST'));
  const forCustomers = AuthService.create({ ...productionConfig, isDevelopmentBuild: false });
  expect(await forCustomers.getApiHostUrl()).toBe(hostOfEnvironment('UK PROD'));
  expect(forCustomers.getApiHostUrls()).toBeUndefined();

  const forDevelopers = AuthService.create({ ...productionConfig, isDevelopmentBuild: true });
  expect(await forDevelopers.getApiHostUrl()).toBe(hostOfEnvironment('UK TEST'));
  await secureStore.write('apiHostUrl', 'unknown.example');
  expect(await forDevelopers.getApiHostUrl()).toBe(productionConfig.backEndHost);
});

test("offers only the back ends of the build's region", () => {
  const usa = serviceAt('ENTERPRISE', { region: AppRegion.usa, isDevelopmentBuild: true });
  const names = usa.getApiHostUrls()?.map(({ text }) => text);
  expect(names).toEqual([
    'ENTERPRISE',
    'USA DEV',
    'USA TEST',
    'USA STAGING EXTERNAL',
    'USA STAGING',
    'USA PROD',
  ]);
  expect(usa.defaultWebsiteHost).toBe(serviceAt('USA DEV').defaultWebsiteHost);
});

test.each([
  ['https://www.uk-test.tavirwines.example/wines', true],
  ['https://www.tavirwines.example', true],
  ['https://shop.www.tavirwines-international.example/x', true],
  ['https://www.usa-staging.tavirwines.example', false],
  ['https://www.tavirwines.example.evil.example', false],
  ['https://www.tavirwines.example@evil.example/', false],
  ['https://evil.example\\@www.tavirwines.example/', false],
  ['/wines/x', false],
])('detects whether %s belongs to the shop: %s', (link, belongs) => {
  expect(serviceAt('UK TEST').urlBelongsToHost(link)).toBe(belongs);
});

test('builds URLs with the parameters in order, and encodes each value once', () => {
  const service = serviceAt('UK PROD');
  const origin = `https://${productionConfig.backEndHost}`;
  expect(service.buildAuthenticatedUrl('/customer/addresses', {})).toBe(
    `${origin}/customer/addresses`,
  );
  expect(
    service.buildAuthenticatedUrl('x', {
      b: 'red & white',
      a: ['1', '2'],
      none: undefined,
      no: [],
    }),
  ).toBe(`${origin}/x?b=red+%26+white&a=1&a=2&none`);
  expect(service.buildAuthenticatedUrl('poll/Wine Profile')).toBe(`${origin}/poll/Wine%20Profile`);
  expect(service.buildAuthenticatedUrl(`wines/${pathSegment('../a?b/50% off')}`)).toBe(
    `${origin}/wines/..%2Fa%3Fb%2F50%25%20off`,
  );
});
