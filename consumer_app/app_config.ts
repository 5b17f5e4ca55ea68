import { deploymentSettings } from './deployment_settings';
import { hostOf } from './shared/url';
import { ukStrings } from './strings/uk';
import type { StringsConfig } from './strings/strings_config';

export enum AppRegion {
  uk = 'AppRegion.uk',
  usa = 'AppRegion.usa',
  aus = 'AppRegion.aus',
}

export interface AppConfig {
  readonly applicationName: string;
  readonly backEndHost: string;
  readonly strings: StringsConfig;
  readonly region: AppRegion;
  readonly isDevelopmentBuild: boolean;
}

const isDevelopmentBuild = deploymentSettings.developmentBuild ?? __DEV__;

export const productionConfig: AppConfig = {
  applicationName: 'Tavir Wines',
  backEndHost: hostOf(deploymentSettings.backEnds['UK PROD']),
  strings: ukStrings,
  region: AppRegion.uk,
  isDevelopmentBuild,
};

export const testConfig: AppConfig = {
  ...productionConfig,
  applicationName: 'Tavir Wines TEST',
  backEndHost: hostOf(deploymentSettings.backEnds['UK TEST']),
};
