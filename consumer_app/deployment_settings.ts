import settings from '../config/deployment.json';
import type { LabelRecognitionSettings } from './services/label_scan/label_query';
import type { VideoServiceSettings } from './services/uploads/film_address';

interface DeploymentSettings {
  /** Absent: a build is a development build when the bundler made it one. */
  developmentBuild?: boolean | null;
  /** Addresses with host and port, by environment. Without a scheme it is https. */
  backEnds: Record<string, string>;
  contents: Record<string, string>;
  websites: Record<string, string>;
  /** Who chooses the wines of a club, and signs its letter. */
  wineBuyer: { firstName: string; fullName: string };
  /** The address of his profile, whom those who join Vellara can follow. */
  wineDirector: string;
  /** Keys are kept out of the source. Without its key an upload is an ordinary failure. */
  fileStoreKeys: Record<string, string | undefined>;
  fileStore: string;
  /** By region. */
  videoServices: Record<string, VideoServiceSettings | undefined>;
  /** Without its keys a scan is an ordinary failure. */
  labelRecognition: LabelRecognitionSettings;
  /** Without it Android would end the app instead of showing a map. */
  androidMapKey: string;
  /** Without it nobody is offered a login with Facebook. */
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
