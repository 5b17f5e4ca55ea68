import { scriptedBackEnd } from './testing/back_end';
import { HttpService } from './services/http_service';
import { hostOfEnvironment, isOwnUrl } from './services/auth/environments';

jest.mock('../config/deployment.json', () => {
  const { fileStoreKeys: _, ...settings } = jest.requireActual<
    typeof import('../config/deployment.json')
  >('../config/deployment.json');
  const backEnds = { 'UK PROD': 'http://localhost:4173/', 'UK TEST': 'test.shop.example:8443' };
  const websites = { UK: 'shop.example', USA: '' };
  return { ...settings, developmentBuild: true, backEnds, websites };
});

test('connects to a back end by https, unless its configured URL begins with "http://"', () => {
  const { session } = scriptedBackEnd({});
  session.apiHostUrl = hostOfEnvironment('UK TEST');
  expect(session.buildUrl('login')).toBe('https://test.shop.example:8443/login');
  session.apiHostUrl = hostOfEnvironment('UK PROD');
  expect(session.buildUrl('login')).toBe('http://localhost:4173/login');

  const secure = (link: string) => HttpService.instance().convertToSecureUrl(link);
  expect(secure('http://localhost:4173/parcel 1')).toBe('http://localhost:4173/parcel%201');
  expect(secure('http://parcels.example/1')).toBe('https://parcels.example/1');
});

test('counts no other website as the shop if a host in the settings is empty, and returns no upload key if the settings lack it', () => {
  const { session } = scriptedBackEnd({});
  session.apiHostUrl = hostOfEnvironment('UK PROD');
  expect(session.urlBelongsToHost('https://shop.example/wines')).toBe(true);
  expect(session.urlBelongsToHost('https://other.example./wines')).toBe(false);
  expect(isOwnUrl('//other.example/wines')).toBe(false);
  expect(session.filepickerAccessKey).toBeUndefined();
  expect(session.getApiHostUrls()?.map(({ text }) => text)).toEqual(['UK TEST', 'UK PROD']);
});
