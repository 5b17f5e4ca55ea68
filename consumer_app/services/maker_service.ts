import type { BlocEvent, EventReceiver } from '../blocs/bloc_event_state_base';
import { Maker } from '../model/product/maker';
import { Response } from '../model/response';
import { object } from '../shared/json_model';
import { pathSegment } from '../shared/web_address';
import { AuthService } from './auth_service';
import { followRatedMaker } from './follow_requests';
import { readReply } from './http/read_reply';
import { HttpService } from './http_service';

export class MakerService {
  private static readonly shared = new MakerService();

  static instance(): MakerService {
    return this.shared;
  }

  async fetchMaker(
    bloc: EventReceiver | undefined,
    event: BlocEvent | undefined,
    loadProducts: boolean,
    winemakerUrl: string,
  ): Promise<Maker | undefined> {
    const address = AuthService.instance().buildAuthenticatedUrl(
      `winemaker/${pathSegment(winemakerUrl)}`,
      { loadProducts: String(loadProducts) },
    );
    const reply = await HttpService.instance().get(address, event, bloc);
    return (
      reply &&
      readReply(reply, (json) => Maker.fromJson(object(json.responseData).maker), event, bloc)
    );
  }

  /** Whether the customer now follows the maker. */
  async followMaker(
    bloc: EventReceiver | undefined,
    event: BlocEvent | undefined,
    winemakerUrl: string,
  ): Promise<boolean> {
    const reply = await followRatedMaker(winemakerUrl, event, bloc);
    const response = reply && readReply(reply, (json) => Response.fromJson(json), event, bloc);
    return response?.metaData?.responseCode === 200;
  }
}
