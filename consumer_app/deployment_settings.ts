import settings from '../config/deployment.json';
import type { LabelRecognitionSettings } from './services/label_scan/label_query';
import type { VideoServiceSettings } from './services/uploads/signed_film_url';

interface DeploymentSettings {
  /** True for a development build. If missing, the bundler's mode decides. */
  developmentBuild?: boolean | null;
  /** The URLs of the back ends, by environment. The settings file can omit their scheme: the default is https. */
  backEnds: Record<string, string>;
  contents: Record<string, string>;
  websites: Record<string, string>;
  /** The shop's wine buyer, whose name appears in the offer to subscribe to Telmira cases. */
  wineBuyer: { firstName: string; fullName: string };
  /**
   * The `urlString` of the shop's wine director. The page that confirms a sign-up for the Vellara subscription has a
   * button to follow him.
   */
  wineDirector: string;
  /**
   * The keys for uploading photos to the file store. They are not in the source code. Without a key, these uploads fail
   * with the usual error.
   */
  fileStoreKeys: Record<string, string | undefined>;
  fileStore: string;
  /** By region. */
  videoServices: Record<string, VideoServiceSettings | undefined>;
  /** The account of the service that recognises wine labels. Without its keys, a scan fails with the usual error. */
  labelRecognition: LabelRecognitionSettings;
  /**
   * The key for maps on Android. Without it, the app shows no map on Android, because opening one would crash the app.
   */
  androidMapKey?: string;
  /** The app's id at Facebook. Without it, the app offers no login with Facebook. */
  facebookAppId?: string;
  analyticsIds: Record<string, string | undefined>;
  videoSite: string;
  videoSiteThumbnails: string;
  publicAddressEcho: string;
  appStoreId: string;
}

const withScheme = (url: string): string =>
  (url === '' || url.includes('://') ? url : `https://${url}`).replace(/\/+$/, '');

const withSchemes = (urls: Record<string, string>): Record<string, string> =>
  Object.fromEntries(Object.entries(urls).map(([name, url]) => [name, withScheme(url)]));

/** The accounts with external services, for settings files that lack them. */
const noAccounts = {
  fileStoreKeys: {},
  videoServices: {},
  labelRecognition: { address: '', accessKey: '', secretKey: '' },
  analyticsIds: {},
};

export const deploymentSettings: DeploymentSettings = {
  ...noAccounts,
  ...settings,
  backEnds: withSchemes(settings.backEnds),
  contents: withSchemes(settings.contents),
  websites: withSchemes(settings.websites),
};
