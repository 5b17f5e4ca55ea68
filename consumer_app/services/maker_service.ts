import type { Caller } from '../blocs/bloc_event_state_base';
import { Maker } from '../model/product/maker';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import { callBackEnd } from './http/back_end_call';
import type { ReportOptions } from './http/result';

export class MakerService {
  private static readonly shared = new MakerService();

  static instance(): MakerService {
    return this.shared;
  }

  fetchMaker(
    winemakerUrl: string,
    loadProducts: boolean,
    caller: Caller,
    options: ReportOptions = {},
  ): Promise<Maker | undefined> {
    return callBackEnd(caller, 'get', path`winemaker/${winemakerUrl}`, {
      ...options,
      query: { loadProducts },
      read: (data) => Maker.fromJson(object(data).maker),
    });
  }
}
