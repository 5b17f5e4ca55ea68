import { scriptedBackEnd } from './testing/back_end';
import { HttpService } from './services/http_service';
import { hostOfEnvironment } from './services/auth/environments';

jest.mock('../config/deployment.json', () => {
  const settings = jest.requireActual<typeof import('../config/deployment.json')>(
    '../config/deployment.json',
  );
  const backEnds = { 'UK PROD': 'http://localhost:4173/', 'UK TEST': 'test.shop.example:8443' };
  return { ...settings, backEnds: { ...settings.backEnds, ...backEnds } };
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
