import type { Caller } from '../blocs/bloc_event_state_base';
import { ContentResponse } from '../model/content/content_response';
import { ContentResponseList } from '../model/content/content_response_list';
import { path } from '../shared/url';
import { AssortmentService } from './assortment_service';
import { callBackEnd } from './http/back_end_call';
import type { CheckOptions } from './http/request_options';

export type ContentOptions = Pick<CheckOptions, 'allowReauthCancel' | 'onFailure'>;

/** Loads content pages, on which the shop's editors maintain rules, messages and promotions. */
export class RuleService {
  private static readonly shared = new RuleService();

  static instance(): RuleService {
    return this.shared;
  }

  /** Loads one content page. Returns an empty page if it doesn't exist. */
  fetchContentResponse(
    contentPath: string,
    caller: Caller,
    { orderId, ...options }: ContentOptions & { orderId?: number } = {},
  ): Promise<ContentResponse | undefined> {
    return callBackEnd(caller, 'get', path`content/assortment`, {
      ...options,
      query: { contentPath, ...(orderId !== undefined && { orderId }) },
      codes: { 404: () => new ContentResponse() },
      read: (data) => ContentResponse.fromJson(data),
    });
  }

  /** Loads several content pages at once, without those that don't exist. */
  fetchContentResponseList(
    contentPaths: readonly string[],
    caller: Caller,
    options: ContentOptions = {},
  ): Promise<ContentResponseList | undefined> {
    return callBackEnd(caller, 'get', path`content/assortments`, {
      ...options,
      query: { contentPaths: contentPaths.join(',') },
      codes: { 400: () => new ContentResponseList(), 404: () => new ContentResponseList() },
      read: (data) => ContentResponseList.fromJson(data),
    });
  }

  /**
   * Returns the text of the page's object with the name `preferredName`. If there is none, returns the text of the last
   * object with the name `name`.
   */
  getStringAssortmentObjectFromContentResponse(
    content: ContentResponse,
    name: string,
    preferredName: string,
  ): string | undefined {
    let found: string | undefined;
    for (const contentObject of content.objects ?? []) {
      if (!contentObject) continue;
      AssortmentService.instance().typifyAssortmentObject(contentObject);
      if (contentObject.name === preferredName) return contentObject.stringObject;
      if (contentObject.name === name) found = contentObject.stringObject;
    }
    return found;
  }
}
