import type { BlocEvent, EventReceiver } from '../blocs/bloc_event_state_base';
import { AssortmentResponse } from '../model/assortment_response';
import type { AssortmentObject } from '../model/content/assortment_object';
import type { ContentResponse } from '../model/content/content_response';
import type { ContentResponseList } from '../model/content/content_response_list';
import { AssetType, assetNames } from '../model/product/asset_type';
import { nameOfAssortment } from '../model/product/assortment_type';
import type { AssortmentType } from '../model/product/assortment_type';
import { Case } from '../model/product/case';
import { Product } from '../model/product/product';
import type { HttpReply } from '../shared/http_client';
import { object } from '../shared/json_model';
import type { JsonObject } from '../shared/json_model';
import { pathSegment } from '../shared/web_address';
import { AuthService } from './auth_service';
import { FormatService } from './format_service';
import { readReply, tryToRead } from './http/read_reply';
import { HttpService } from './http_service';
import { RegionService } from './region_service';

/** Fetches product assortments and text assets, and types what content pages hold. */
export class AssortmentService {
  private static readonly shared = new AssortmentService();

  static instance(): AssortmentService {
    return this.shared;
  }

  /** Pages count from 0. An assortment that the back end does not know is an empty page. */
  async fetchProductAssortment(
    type: AssortmentType,
    page: number,
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): Promise<AssortmentResponse | undefined> {
    const address = AuthService.instance().buildAuthenticatedUrl('wines/assortment', {
      page: String(page),
      assortmentName: this._assortmentName(type),
    });
    const reply = await HttpService.instance().get(address, event, bloc, {
      allowedStatusCodes: [404],
    });
    if (reply?.status === 404) return new AssortmentResponse({ products: [] });
    if (reply?.status !== 200) return undefined;
    return readReply(reply, (json) => AssortmentResponse.fromJson(json.responseData), event, bloc);
  }

  /** Nothing when the request failed, and also when the item has no such text. */
  async fetchProductInfo(
    asset: AssetType,
    itemUrl: string,
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): Promise<HttpReply | undefined> {
    const address = AuthService.instance().buildAuthenticatedUrl(
      `content/assortment/${pathSegment(itemUrl)}/${this.assortmentName(asset)}`,
      { type: this.assetTypeString(asset) },
    );
    const reply = await HttpService.instance().get(address, event, bloc, {
      expectingJsonResponse: false,
      allowedStatusCodes: [406],
    });
    return reply?.status === 406 ? undefined : reply;
  }

  async fetchProductString(
    asset: AssetType,
    itemUrl: string,
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): Promise<string | undefined> {
    return (await this.fetchProductInfo(asset, itemUrl, event, bloc))?.body;
  }

  /** The lines of a text asset, which is a list in HTML, or plain lines for a winemaker's points. */
  formatProductInfo(
    reply: HttpReply,
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): string[] | undefined {
    const format = FormatService.instance();
    const read = () => {
      if (reply.requestAddress === undefined) throw new Error('The reply names no request');
      const [path = ''] = reply.requestAddress.split('?');
      return reply.body
        .split(path.includes('winemakerTickPoints') ? '\n' : '</li>')
        .map((piece) => format.formatHtml(piece))
        .filter((line) => format.hasContent(line));
    };
    return tryToRead(reply, read, event, bloc);
  }

  /** The content with this path or template name, and the JSON that it was read from. */
  findContentResponse(
    name: string,
    list: ContentResponseList | undefined,
    json: unknown,
    matchTemplateName: boolean,
  ): [ContentResponse, JsonObject] | undefined {
    const contents = list?.assortments ?? [];
    const key = matchTemplateName ? 'templateName' : 'contentPath';
    const index = contents.findIndex((content) => content?.[key] === name);
    const content = contents[index];
    return content && [content, object(entryAt(json, 'assortments', index))];
  }

  /** Fills the one field of the object that fits its kind. Only items of the catalogue need `json`. */
  typifyAssortmentObject(
    assortmentObject: AssortmentObject,
    json: unknown,
    { formatHtmlStrings = false } = {},
  ): void {
    const { labelText, objectType } = assortmentObject;
    if (objectType === undefined) throw new Error('The content object does not say what it is');
    switch (objectType.toLowerCase()) {
      case 'p':
        if ('winemakerUrl' in object(json)) assortmentObject.productObject = Product.fromJson(json);
        else assortmentObject.caseObject = Case.fromJson(json);
        break;
      case 's':
        assortmentObject.stringObject = formatHtmlStrings
          ? FormatService.instance().formatHtml(labelText, { replaceApostrophes: true })
          : labelText;
    }
  }

  typifyAssortmentObjectAtIndex(
    assortmentObject: AssortmentObject,
    json: unknown,
    index: number,
    { formatHtmlStrings = false, objectsKey = 'objects' } = {},
  ): void {
    const entry = object(entryAt(json, objectsKey, index));
    this.typifyAssortmentObject(assortmentObject, entry.object, { formatHtmlStrings });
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

const entryAt = (json: unknown, key: string, index: number): unknown =>
  (object(object(json).responseData)[key] as unknown[])[index];
