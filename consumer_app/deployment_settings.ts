import settings from '../config/deployment.json';

interface DeploymentSettings {
  /** Absent: a build is a development build when the bundler made it one. */
  developmentBuild?: boolean | null;
  /** Addresses with scheme, host and port, by environment. */
  backEnds: Record<string, string>;
  contents: Record<string, string>;
  websites: Record<string, string>;
  /** Keys are kept out of the source. Without its key an upload is an ordinary failure. */
  fileStoreKeys: Record<string, string | undefined>;
  analyticsIds: Record<string, string | undefined>;
  videoSiteThumbnails: string;
  publicAddressEcho: string;
  appStoreId: string;
}

export const deploymentSettings: DeploymentSettings = settings;
