import type { Caller } from '../blocs/bloc_event_state_base';
import { MarketplaceResponse } from '../model/marketplace/marketplace_response';
import type { Pitch } from '../model/marketplace/pitch';
import { singleton } from '../shared/singletons';
import { path } from '../shared/url';
import { AssortmentService } from './assortment_service';
import { FormatService } from './format_service';
import { callBackEnd, silent, requestUnparsed } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import type { ReportOptions } from './http/result';
import type { GetOptions } from './http/request_options';

type ReadOptions = ReportOptions & GetOptions;

/**
 * The editors write exactly six selling points for a deal. Ignore a text with any other number of lines: it is not
 * about the deal.
 */
const sellingPointCount = 6;

/** Loads group deals, and bids on them. The back end calls a group deal a pitch. */
export class MarketplaceService {
  static readonly instance = singleton('customer', () => new MarketplaceService());

  /** Returns a response without a `pitch` if there is currently no deal, and `undefined` if the request fails. */
  fetchLatestMarketplace(
    caller: Caller,
    options: ReadOptions = {},
  ): Promise<MarketplaceResponse | undefined> {
    return callBackEnd(caller, 'get', path`pitch/latest`, {
      ...options,
      codes: { 400: () => new MarketplaceResponse() },
      read: readDeal,
    });
  }

  fetchMarketplace(
    pitchId: number,
    caller: Caller,
    options: ReadOptions = {},
  ): Promise<MarketplaceResponse | undefined> {
    return callBackEnd(caller, 'get', path`pitch/${pitchId}`, { ...options, read: readDeal });
  }

  /** Replaces the deal's selling points with those that the editors have written for its case, if there are six. */
  async findSellingPoints(pitch: Pitch, caller: Caller): Promise<void> {
    const { urlString } = pitch.mobileCaseProduct ?? {};
    if (!urlString) return;
    const pointsPath = path`content/assortment/${urlString}/winemakerTickPoints/`;
    const response = await requestUnparsed(caller, 'get', pointsPath, {
      ...silent,
      query: { type: 'product' },
      expectingJsonResponse: false,
      allowedStatusCodes: [406],
      // Keep this short: the page shows no deal until this request has ended.
      timeLimit: 5_000,
      noRetryOnTimeout: true,
    });
    if (response?.status !== 200 || !FormatService.instance().hasContent(response.body)) return;
    const points = AssortmentService.instance().formatProductInfo(response, caller);
    if (points?.length === sellingPointCount) pitch.sellingPoints = points;
  }

  /** Bids for one case of the deal. */
  bid(
    pitchId: number,
    caller: Caller,
    options: Pick<ChangeOptions, 'isApplied' | 'maxProcessingTime' | 'refusesDuplicates'>,
  ): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`pitch/bidCurrent`, {
      ...options,
      query: { pitchId, quantity: 1 },
      allowRetry: false,
    });
  }
}

function readDeal(data: unknown): MarketplaceResponse {
  const response = MarketplaceResponse.fromJson(data);
  const { bidCount, pitch } = response;
  if (bidCount === undefined || pitch?.id === undefined || !pitch.mobileCaseProduct) {
    throw new Error('The reply holds no whole deal');
  }
  return response;
}
