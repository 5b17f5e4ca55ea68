import { CommsPrefService } from '../../services/comms_pref_service';
import { HeapService } from '../../services/heap_service';
import { quietly, requestBackEnd } from '../../services/http/back_end_call';
import { path } from '../../shared/web_address';
import type { Caller } from '../bloc_event_state_base';
import type { OrderConfBloc } from '../order_conf_bloc';
import { CommsPrefGroup } from './comms_pref_group';

const page = (group: string) => `order-confirmation/order-conf-${group}-cp.html`;

/** Finds out which messages the customer can be asked about. False when that is not known. */
export async function prepareOptIn(bloc: OrderConfBloc, caller: Caller): Promise<boolean> {
  const service = CommsPrefService.instance();
  const [response, config, showFreeSamples, showCommunityNews, showOffers] = await Promise.all([
    service.fetchCommunicationPreferences(caller, quietly),
    service.fetchCommunicationPreferencesConfig(caller, quietly),
    shouldDisplayConfig(page('free-samples'), caller),
    shouldDisplayConfig(page('community-news'), caller),
    shouldDisplayConfig(page('offers'), caller),
  ]);
  if (!response || !config) return false;
  bloc.commsPrefConfig = config;
  Object.assign(bloc, { showFreeSamples, showCommunityNews, showOffers });
  HeapService.instance().track('show_comm_pref_toggles', {
    properties: () => ({
      free_samples: String(showFreeSamples),
      community_news: String(showCommunityNews),
      offers: String(showOffers),
    }),
  });
  const { communityNewsCopy, communityNewsTypes, freeSamplesCopy, freeSamplesTypes } = config;
  bloc.freeSamplesGroup = CommsPrefGroup.find(response, freeSamplesCopy, freeSamplesTypes);
  bloc.communityNewsGroup = CommsPrefGroup.find(response, communityNewsCopy, communityNewsTypes);
  bloc.offersGroup = CommsPrefGroup.find(response, config.offersCopy, config.offersTypes);
  return true;
}

/** The retailer's editors decide by a page of its own whether a group is offered. */
async function shouldDisplayConfig(contentPath: string, caller: Caller): Promise<boolean> {
  const reply = await requestBackEnd(caller, 'get', path`content/assortment`, {
    ...quietly,
    query: { contentPath },
    allowedStatusCodes: [404],
  });
  return reply?.status === 200;
}
