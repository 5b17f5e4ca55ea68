import settings from '../config/deployment.json';
import type { LabelRecognitionSettings } from './services/label_scan/label_query';
import type { VideoServiceSettings } from './services/uploads/signed_film_url';

interface DeploymentSettings {
  /** If missing, the bundler's mode decides whether this is a development build. */
  developmentBuild?: boolean | null;
  /** URLs by environment. The settings file can omit the scheme: the default is https. */
  backEnds: Record<string, string>;
  contents: Record<string, string>;
  websites: Record<string, string>;
  /** The person who selects the wines of the case clubs. The letters that offer a club contain this name. */
  wineBuyer: { firstName: string; fullName: string };
  /**
   * The `urlString` of the wine director's profile. Customers can follow him after they have joined Vellara, his
   * subscription.
   */
  wineDirector: string;
  /**
   * The keys for uploading photos. The source code contains none. Without its key, an upload fails like any other
   * request.
   */
  fileStoreKeys: Record<string, string | undefined>;
  fileStore: string;
  /** By region. */
  videoServices: Record<string, VideoServiceSettings | undefined>;
  /** The account of the service that recognises wine labels. Without its keys, a scan fails like any other request. */
  labelRecognition: LabelRecognitionSettings;
  /** Without this key, Android would close the app instead of showing a map. */
  androidMapKey: string;
  /** Without this id, the app offers no login with Facebook. */
  facebookAppId: string;
  analyticsIds: Record<string, string | undefined>;
  videoSite: string;
  videoSiteThumbnails: string;
  publicAddressEcho: string;
  appStoreId: string;
}

const withScheme = (address: string): string =>
  (address === '' || address.includes('://') ? address : `https://${address}`).replace(/\/+$/, '');

const addresses = (hosts: Record<string, string>): Record<string, string> =>
  Object.fromEntries(Object.entries(hosts).map(([name, address]) => [name, withScheme(address)]));

export const deploymentSettings: DeploymentSettings = {
  ...settings,
  backEnds: addresses(settings.backEnds),
  contents: addresses(settings.contents),
  websites: addresses(settings.websites),
};
