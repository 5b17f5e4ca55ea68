import type { Caller } from '../blocs/bloc_event_state_base';
import { deploymentSettings } from '../deployment_settings';
import { LabelScanSearchResult } from '../model/label_scan/label_scan_search_result';
import { reportError } from '../shared/error_reporter';
import { customerPreferences } from './auth/customer_preferences';
import { parseResponse } from './http/parse_response';
import { responseJson } from './http/response_json';
import { HttpService } from './http_service';
import { labelQuery, queryPath } from './label_scan/label_query';
import { RecentTexts } from './recent_texts';

/** Recognises wine labels with an external service, and stores which wines the customer has found that way. */
export class ScanService {
  private static readonly shared = new ScanService();
  private readonly recentScans = new RecentTexts(customerPreferences.recentScans, 12);

  static instance(): ScanService {
    return this.shared;
  }

  updateRecentScans(productUrl: string): Promise<string[]> {
    return this.recentScans.add(productUrl);
  }

  /** Searches a photo for wine labels. After a failure, shows an error and returns `undefined`. */
  async findLabels(jpeg: Uint8Array, caller: Caller): Promise<LabelScanSearchResult | undefined> {
    const { labelRecognition: account } = deploymentSettings;
    const url = account.address + queryPath;
    const http = HttpService.instance();
    const fail = (reason: string) => {
      reportError(new Error(reason));
      http.reportNoResponse(caller);
    };
    if (!account.accessKey || !account.secretKey) {
      fail('This build has no account with the recognition service');
      return undefined;
    }
    const response = await http.post(url, caller, {
      ...labelQuery(jpeg, account),
      allowedStatusCodes: [401],
    });
    if (response?.status === 401) fail('The recognition service refuses the signature');
    if (!response || response.status === 401) return undefined;
    return parseResponse(response, caller, () => {
      const result = LabelScanSearchResult.fromJson(responseJson(response));
      if (!result.results) throw new Error('There are no results');
      return result;
    });
  }
}
