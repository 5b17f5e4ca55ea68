import type { AppConfig } from '../../app_config';
import { encodedPath, hostOf, pathSegment, queryText } from '../../shared/url';
import type { Query } from '../../shared/url';
import {
  contentMapping,
  environments,
  filepickerAccessKeyMapping,
  hostOfEnvironment,
  urlProdMapping,
  urlSchemeMapping,
  websiteMappings,
  websiteSchemeMapping,
} from './environments';

/** An entry of the menu in which development builds select the back end. */
export interface EndpointItem {
  readonly value: string;
  readonly text: string;
}

/** Builds the URLs of the back end, the shop's website and its images, for the selected back end. */
export abstract class BackEndUrls {
  apiHostUrl: string | undefined;

  protected constructor(readonly config: AppConfig) {}

  abstract get urlString(): string | undefined;

  getApiHostUrls(): EndpointItem[] | undefined {
    if (!this.config.isDevelopmentBuild) return undefined;
    return environments
      .filter((row) => row.region === this.config.region)
      .map(({ label }) => ({ value: hostOfEnvironment(label), text: label }))
      .filter(({ value }) => value !== '');
  }

  /** True for the builds that customers use, which always connect to the production back end. */
  get isLiveBuild(): boolean {
    const { isDevelopmentBuild, backEndHost } = this.config;
    return !isDevelopmentBuild && urlProdMapping.get(backEndHost) === backEndHost;
  }

  get urlScheme(): string {
    return this.lookUp(urlSchemeMapping);
  }

  get websiteScheme(): string {
    return this.lookUp(websiteSchemeMapping);
  }

  get contentUrl(): string {
    return this.lookUp(contentMapping);
  }

  /** The base URL of the artwork for sign-ups. Test environments use the artwork of production, too. */
  get contentProdUrl(): string {
    return contentMapping.get(this.lookUp(urlProdMapping)) ?? this.contentUrl;
  }

  get defaultWebsiteHost(): string {
    return this.lookUp(websiteMappings)[0]!;
  }

  get inviteUrl(): string {
    return this.websiteUrl(`invite/${pathSegment(this.urlString ?? '')}`);
  }

  get filepickerAccessKey(): string | undefined {
    return this.lookUp(filepickerAccessKeyMapping);
  }

  /**
   * Returns the URL of a path on the shop's website. Removes slashes at the start, since "//host" would lead to another
   * host.
   */
  websiteUrl(path: string): string {
    return `${this.websiteScheme}://${this.defaultWebsiteHost}/${path.replace(/^[/\\]+/, '')}`;
  }

  buildUrl(path: string, query?: Query): string {
    const url = `${this.urlScheme}://${this.host}/${encodedPath(path).replace(/^\//, '')}`;
    return query ? `${url}?${queryText(query)}` : url;
  }

  /** Despite the method's name, the URL contains no token: `HttpService` sends the token in a header. */
  buildAuthenticatedUrl(path: string, query: Query = {}): string {
    return this.buildUrl(path, Object.keys(query).length > 0 ? query : undefined);
  }

  /** True if a URL leads to the shop's website, either of the selected back end or of production. */
  urlBelongsToHost(url: string): boolean {
    const host = hostOf(url);
    if (host === '') return false;
    const production = websiteMappings.get(this.lookUp(urlProdMapping)) ?? [];
    return [...this.lookUp(websiteMappings), ...production].some(
      (website) => website !== '' && (host === website || host.endsWith(`.${website}`)),
    );
  }

  private get host(): string {
    if (this.apiHostUrl === undefined) throw new Error('The back-end host has not been chosen yet');
    return this.apiHostUrl;
  }

  private lookUp<T>(mapping: ReadonlyMap<string, T>): T {
    const { host } = this;
    if (!mapping.has(host)) throw new Error(`Unknown back-end host ${host}`);
    return mapping.get(host) as T;
  }
}
