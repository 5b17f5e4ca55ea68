import type { CommunicationPreferencesConfig } from '../../model/communication_preferences/communication_preferences_config';
import { CommsPrefService } from '../../services/comms_pref_service';
import { HeapService } from '../../services/heap_service';
import { silent, requestUnparsed } from '../../services/http/back_end_call';
import { path } from '../../shared/url';
import type { Caller } from '../bloc_event_state_base';
import { CommsPrefGroup } from './comms_pref_group';

const contentPathFor = (group: string) => `order-confirmation/order-conf-${group}-cp.html`;

/**
 * The types of messages that the app offers after an order, in groups with one toggle each. A group is `undefined` if
 * the customer has no preferences for its messages.
 */
export interface OptIn {
  readonly commsPrefConfig: CommunicationPreferencesConfig | undefined;
  readonly showFreeSamples: boolean;
  readonly showCommunityNews: boolean;
  readonly showOffers: boolean;
  readonly freeSamplesGroup: CommsPrefGroup | undefined;
  readonly communityNewsGroup: CommsPrefGroup | undefined;
  readonly offersGroup: CommsPrefGroup | undefined;
}

/** Loads the groups of messages to offer. Returns `undefined` if that fails. */
export async function prepareOptIn(caller: Caller): Promise<OptIn | undefined> {
  const service = CommsPrefService.instance();
  const [response, config, showFreeSamples, showCommunityNews, showOffers] = await Promise.all([
    service.fetchCommunicationPreferences(caller, silent),
    service.fetchCommunicationPreferencesConfig(caller, silent),
    shouldDisplayConfig(contentPathFor('free-samples'), caller),
    shouldDisplayConfig(contentPathFor('community-news'), caller),
    shouldDisplayConfig(contentPathFor('offers'), caller),
  ]);
  if (!response || !config) return undefined;
  HeapService.instance().track('show_comm_pref_toggles', {
    properties: () => ({
      free_samples: String(showFreeSamples),
      community_news: String(showCommunityNews),
      offers: String(showOffers),
    }),
  });
  const { communityNewsCopy, communityNewsTypes, freeSamplesCopy, freeSamplesTypes } = config;
  return {
    commsPrefConfig: config,
    showFreeSamples,
    showCommunityNews,
    showOffers,
    freeSamplesGroup: CommsPrefGroup.find(response, freeSamplesCopy, freeSamplesTypes),
    communityNewsGroup: CommsPrefGroup.find(response, communityNewsCopy, communityNewsTypes),
    offersGroup: CommsPrefGroup.find(response, config.offersCopy, config.offersTypes),
  };
}

/**
 * True if the editors have published the page for this group of messages. They publish it to offer the group after an
 * order.
 */
async function shouldDisplayConfig(contentPath: string, caller: Caller): Promise<boolean> {
  const response = await requestUnparsed(caller, 'get', path`content/assortment`, {
    ...silent,
    query: { contentPath },
    allowedStatusCodes: [404],
  });
  return response?.status === 200;
}
