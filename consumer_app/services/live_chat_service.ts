import { AppRegion } from '../app_config';
import type { Caller } from '../blocs/bloc_event_state_base';
import { chatChannel } from '../platform/chat_channel';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import { AuthService } from './auth_service';
import { callBackEnd, silent } from './http/back_end_call';
import { ImageService } from './image_service';
import { RegionService } from './region_service';

const regionCodes: Readonly<Record<AppRegion, string>> = {
  [AppRegion.uk]: 'UK',
  [AppRegion.usa]: 'USA',
  [AppRegion.aus]: 'AUS',
};

/** The chat with a wine advisor, which an external service provides. */
export class LiveChatService {
  private static readonly shared = new LiveChatService();

  static instance(): LiveChatService {
    return this.shared;
  }

  /**
   * True if the back end has enabled the chat. A failure shows no error, since there are other ways to contact the
   * shop.
   */
  async isEnabled(caller: Caller): Promise<boolean> {
    const isEnabled = await callBackEnd(caller, 'get', path`content/liveperson-enabled`, {
      ...silent,
      read: (data) => object(data).livepersonEnabled === true,
    });
    return isEnabled ?? false;
  }

  /** Opens the chat on top of the app. Returns false if the chat can't be opened. */
  async openConversation(): Promise<boolean> {
    const { authToken, customer } = AuthService.instance();
    try {
      return await chatChannel.invoke('routeToConversation', [
        customer?.firstName,
        customer?.lastName,
        ImageService.instance().currentUserProfilePhoto(),
        regionCodes[RegionService.instance().region],
        customer?.emailAddress,
        // Identifies the customer to the chat service. The token must not get into logs, so errors are not logged.
        authToken,
      ]);
    } catch {
      return false;
    }
  }
}
