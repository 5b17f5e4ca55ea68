import type { AppConfig } from '../app_config';
import { deploymentSettings } from '../deployment_settings';
import { platformHttpClient, withTimeLimit } from '../shared/http_client';
import type { HttpClient, HttpResponse } from '../shared/http_client';
import { AuthService } from './auth_service';
import type { PlatformService } from './platform_service';

const timeLimit = 10_000;

interface Sources {
  config(): AppConfig;
  platformService(): PlatformService;
}

/** Prepares the email in which a customer reports a bug. */
export class MetadataService {
  private static shared: MetadataService | undefined;

  private constructor(
    private readonly sources: Sources,
    private readonly client: HttpClient,
  ) {}

  static create(sources: Sources, client: HttpClient = platformHttpClient): MetadataService {
    return (this.shared = new MetadataService(sources, client));
  }

  static instance(): MetadataService {
    if (!this.shared) throw new Error('MetadataService has not been created yet');
    return this.shared;
  }

  /**
   * Returns the URL of an email that reports a bug, without "mailto:". `withNetworkDetails` adds the public IP address
   * and the status of a test request to the email.
   */
  async buildReportBugEmailUrl(
    withNetworkDetails: boolean,
    options: { title?: string } = {},
  ): Promise<string> {
    const { strings } = this.sources.config();
    const { title = strings.session.reportBug } = options;
    const customerId = AuthService.instance().customer?.id;
    const details = [
      this.sources.platformService().deviceDescription ?? '',
      ...(customerId === undefined ? [] : [` ${customerId}`]),
      ` ${strings.region}`,
    ];
    if (withNetworkDetails) details.push(await this.publicIpAddress(), await this.backEndStatus());
    // Two line feeds leave space for the customer's text above the details.
    const body = encodeURIComponent(`\n\n${details.join('')}`);
    return `${strings.support.bugReportEmail}?subject=${encodeURIComponent(title)}&body=${body}`;
  }

  private async publicIpAddress(): Promise<string> {
    const response = await this.get(deploymentSettings.publicAddressEcho);
    return response.status === 200 && response.body !== '' ? `\n${response.body}` : '';
  }

  private async backEndStatus(): Promise<string> {
    try {
      const url = AuthService.instance().buildUrl('');
      console.log(url);
      return ` ${(await this.get(url)).status}`;
    } catch (error) {
      console.log(String(error));
      return '';
    }
  }

  private get(url: string): Promise<HttpResponse> {
    return withTimeLimit(timeLimit, (signal) => this.client.send({ method: 'GET', url }, signal));
  }
}
