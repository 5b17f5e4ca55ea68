import { AppRegion } from '../../app_config';
import { deploymentSettings } from '../../deployment_settings';
import { hostOf, schemeOf } from '../../shared/url';

/**
 * A back end with its website and content. `label`, such as "UK TEST", is its name in the development menu and its key
 * in the deployment settings.
 */
interface Environment {
  readonly label: string;
  readonly region: AppRegion;
  readonly production: string;
  readonly content: string;
  readonly websites: readonly string[];
  readonly fileStoreKey: string;
}

function regionEnvironments(
  region: AppRegion,
  name: string,
  productionWebsites: readonly string[],
): Environment[] {
  const row = (
    suffix: string,
    content: string,
    websites: readonly string[],
    fileStoreKey: string,
  ) => ({
    label: `${name} ${suffix}`,
    region,
    production: `${name} PROD`,
    content: `${name} ${content}`,
    websites,
    fileStoreKey,
  });
  const ownWebsite = (suffix: string) => [`${name} ${suffix}`];
  return [
    row('DEV', 'DEV', ownWebsite('DEV'), 'DEVELOPMENT'),
    row('TEST', 'TEST', ownWebsite('TEST'), 'DEVELOPMENT'),
    row('STAGING EXTERNAL', 'STAGING', ownWebsite('STAGING'), 'STAGING'),
    row('STAGING', 'STAGING', ownWebsite('STAGING'), 'STAGING'),
    row('PROD', 'PROD', productionWebsites, `${name} PROD`),
  ];
}

const enterprise: Environment = {
  label: 'ENTERPRISE',
  region: AppRegion.usa,
  production: 'USA PROD',
  content: 'ENTERPRISE',
  websites: ['USA DEV'],
  fileStoreKey: 'DEVELOPMENT',
};

export const environments: readonly Environment[] = [
  ...regionEnvironments(AppRegion.uk, 'UK', ['UK', 'INTERNATIONAL']),
  enterprise,
  ...regionEnvironments(AppRegion.usa, 'USA', ['INTERNATIONAL', 'USA']),
  ...regionEnvironments(AppRegion.aus, 'AUS', ['AUS']),
];

const { backEnds, contents, websites, fileStoreKeys } = deploymentSettings;

const ownUrls = [backEnds, contents, websites]
  .flatMap((hosts) => Object.values(hosts))
  .filter((url) => url !== '');

/** True if the URL has the scheme, host and port of one of the shop's own servers. */
export const isOwnUrl = (url: string): boolean =>
  ownUrls.some((own) => url.startsWith(own) && /^([/?#]|$)/.test(url.slice(own.length)));

/**
 * Changes "http:" to "https:" in a URL from the back end, unless the deployment settings list its server with "http:".
 * Also encodes spaces.
 */
export const toSecureUrl = (url: string): string =>
  (isOwnUrl(url) ? url : url.replace(/^http:/i, 'https:')).replaceAll(' ', '%20');

/** Completes a URL that the back end sends without a scheme, such as "//host/photo". */
export const urlWithScheme = (url: string): string => toSecureUrl(`http:${url}`);

export const hostOfEnvironment = (label: string): string => hostOf(backEnds[label]);

const byHost = <T>(value: (environment: Environment) => T): ReadonlyMap<string, T> =>
  new Map(environments.map((row) => [hostOfEnvironment(row.label), value(row)]));

export const urlSchemeMapping = byHost((row) => schemeOf(backEnds[row.label]));
export const websiteSchemeMapping = byHost((row) => schemeOf(websites[row.websites[0]!]));
export const urlProdMapping = byHost((row) => hostOfEnvironment(row.production));
export const contentMapping = byHost((row) => contents[row.content] ?? '');
export const websiteMappings = byHost((row) => row.websites.map((name) => hostOf(websites[name])));
export const filepickerAccessKeyMapping = byHost((row) => fileStoreKeys[row.fileStoreKey]);
