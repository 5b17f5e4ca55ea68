import type { Caller } from '../blocs/bloc_event_state_base';
import { AssortmentResponse } from '../model/assortment_response';
import type { AssortmentObject } from '../model/content/assortment_object';
import type { ContentResponse } from '../model/content/content_response';
import type { ContentResponseList } from '../model/content/content_response_list';
import { AssetType, assetNames } from '../model/product/asset_type';
import { nameOfAssortment } from '../model/product/assortment_type';
import type { AssortmentType } from '../model/product/assortment_type';
import { Case } from '../model/product/case';
import { Product } from '../model/product/product';
import type { HttpResponse } from '../shared/http_client';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import { FormatService } from './format_service';
import { callBackEnd, requestUnparsed } from './http/back_end_call';
import { parseResponse } from './http/parse_response';
import type { ReportOptions } from './http/result';
import { RegionService } from './region_service';

/**
 * Loads assortments (lists of products), and texts about products and winemakers. Also parses the objects of content
 * pages.
 */
export class AssortmentService {
  private static readonly shared = new AssortmentService();

  static instance(): AssortmentService {
    return this.shared;
  }

  /** `page` counts from 0. Returns a response without products if the back end doesn't know the assortment. */
  fetchProductAssortment(
    type: AssortmentType,
    page: number,
    caller: Caller,
  ): Promise<AssortmentResponse | undefined> {
    return callBackEnd(caller, 'get', path`wines/assortment`, {
      query: { page, assortmentName: this._assortmentName(type) },
      codes: { 204: () => undefined, 404: () => new AssortmentResponse({ products: [] }) },
      read: (data) => AssortmentResponse.fromJson(data),
    });
  }

  /**
   * Loads a text about a product or winemaker. Returns `undefined` if the request fails, and also if there is no such
   * text.
   */
  async fetchProductInfo(
    asset: AssetType,
    itemUrl: string,
    caller: Caller,
    options: ReportOptions = {},
  ): Promise<HttpResponse | undefined> {
    const infoPath = path`content/assortment/${itemUrl}/${this.assortmentName(asset)}`;
    const response = await requestUnparsed(caller, 'get', infoPath, {
      ...options,
      query: { type: this.assetTypeString(asset) },
      expectingJsonResponse: false,
      allowedStatusCodes: [406],
    });
    return response?.status === 406 ? undefined : response;
  }

  async fetchProductString(
    asset: AssetType,
    itemUrl: string,
    caller: Caller,
  ): Promise<string | undefined> {
    return (await this.fetchProductInfo(asset, itemUrl, caller))?.body;
  }

  /**
   * Splits a text about a product into lines. Most of these texts are HTML lists, but `winemakerTickPoints` has plain
   * lines.
   */
  formatProductInfo(response: HttpResponse, caller: Caller): string[] | undefined {
    const format = FormatService.instance();
    const read = () => {
      if (response.requestedUrl === undefined) throw new Error('The reply names no request');
      const [path = ''] = response.requestedUrl.split('?');
      return response.body
        .split(path.includes('winemakerTickPoints') ? '\n' : '</li>')
        .map((piece) => format.formatHtml(piece))
        .filter((line) => format.hasContent(line));
    };
    return parseResponse(response, caller, read);
  }

  /** Finds a content page by its path or, if `matchTemplateName` is true, by the name of its template. */
  findContentResponse(
    name: string,
    list: ContentResponseList | undefined,
    matchTemplateName: boolean,
  ): ContentResponse | undefined {
    const key = matchTemplateName ? 'templateName' : 'contentPath';
    return list?.assortments?.find((content) => content?.[key] === name);
  }

  /**
   * Parses an object of a content page, and stores the result in the object's field for its type: `productObject`,
   * `caseObject` or `stringObject`.
   */
  typifyAssortmentObject(
    assortmentObject: AssortmentObject,
    { formatHtmlStrings = false } = {},
  ): void {
    const { labelText, object: item, objectType } = assortmentObject;
    if (objectType === undefined) throw new Error('The content object does not say what it is');
    switch (objectType.toLowerCase()) {
      case 'p':
        if ('winemakerUrl' in object(item)) assortmentObject.productObject = Product.fromJson(item);
        else assortmentObject.caseObject = Case.fromJson(item);
        break;
      case 's':
        assortmentObject.stringObject = formatHtmlStrings
          ? FormatService.instance().formatHtml(labelText, { replaceApostrophes: true })
          : labelText;
    }
  }

  assortmentName(asset: AssetType): string {
    return assetNames[asset];
  }

  assetTypeString(asset: AssetType): string {
    return asset === AssetType.producer ? 'winemaker' : 'product';
  }

  private _assortmentName(type: AssortmentType): string {
    return nameOfAssortment(type, RegionService.instance().region);
  }
}
