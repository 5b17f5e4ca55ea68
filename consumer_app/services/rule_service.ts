import type { BlocEvent, EventReceiver } from '../blocs/bloc_event_state_base';
import { ContentResponse } from '../model/content/content_response';
import { ContentResponseList } from '../model/content/content_response_list';
import type { HttpReply } from '../shared/http_client';
import { object } from '../shared/json_model';
import type { JsonObject } from '../shared/json_model';
import { AssortmentService } from './assortment_service';
import { AuthService } from './auth_service';
import { tryToRead } from './http/read_reply';
import { HttpService } from './http_service';

/** Fetches what the retailer edits in the content system: rules, messages and promotions. */
export class RuleService {
  private static readonly shared = new RuleService();

  static instance(): RuleService {
    return this.shared;
  }

  /** A missing page comes back as a reply with the status 404. */
  fetchAssortmentContentResponse(
    contentPath: string,
    event?: BlocEvent,
    bloc?: EventReceiver,
    options: { orderId?: number } = {},
  ): Promise<HttpReply | undefined> {
    const { orderId } = options;
    const address = AuthService.instance().buildAuthenticatedUrl('content/assortment', {
      contentPath,
      ...(orderId !== undefined && { orderId: String(orderId) }),
    });
    return HttpService.instance().get(address, event, bloc, { allowedStatusCodes: [404] });
  }

  fetchAssortmentContentList(
    contentPaths: readonly string[],
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): Promise<HttpReply | undefined> {
    const address = AuthService.instance().buildAuthenticatedUrl('/content/assortments', {
      contentPaths: contentPaths.join(','),
    });
    return HttpService.instance().get(address, event, bloc, { allowedStatusCodes: [400, 404] });
  }

  parseContentResponseJson(
    reply: HttpReply,
    json: unknown,
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): ContentResponse | undefined {
    const read = () => ContentResponse.fromJson(object(json).responseData);
    const content = tryToRead(reply, read, event, bloc);
    return content?.objects && content;
  }

  parseContentResponseListJson(
    reply: HttpReply,
    json: unknown,
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): ContentResponseList | undefined {
    const read = () => ContentResponseList.fromJson(object(json).responseData);
    const list = tryToRead(reply, read, event, bloc);
    return list?.assortments && list;
  }

  /** One content page, fetched and read. */
  async fetchContentResponse(
    contentPath: string,
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): Promise<ContentResponse | undefined> {
    const reply = await this.fetchAssortmentContentResponse(contentPath, event, bloc);
    return reply && this.parseContentResponseJson(reply, JSON.parse(reply.body), event, bloc);
  }

  /** The text of the object `preferredName`, else of the last one called `name`. */
  getStringAssortmentObjectFromContentResponse(
    content: ContentResponse,
    json: JsonObject,
    name: string,
    preferredName: string,
  ): string | undefined {
    const entries = json.objects as ({ object?: unknown } | null)[];
    let found: string | undefined;
    for (const [index, contentObject] of (content.objects ?? []).entries()) {
      if (!contentObject) continue;
      AssortmentService.instance().typifyAssortmentObject(contentObject, entries[index]?.object);
      if (contentObject.name === preferredName) return contentObject.stringObject;
      if (contentObject.name === name) found = contentObject.stringObject;
    }
    return found;
  }
}
