import type { Buddy } from '../../model/buddy';
import { Maker } from '../../model/product/maker';
import { follow, unfollow } from '../../services/follow_requests';
import { silentWithTimeout } from '../../services/http/back_end_call';
import { MakerService } from '../../services/maker_service';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import { SharedToggles } from '../pieces/shared_toggles';

/** Which winemakers the customer follows, by `urlString`. Shared, so that all pages show the same. */
export class FollowedMakers extends SharedToggles<Buddy | Maker> {
  static readonly instance = singleton('customer', () => new FollowedMakers());

  constructor() {
    super({
      save: (urlString, isFollowed, caller, changeOptions) =>
        (isFollowed ? follow : unfollow)('winemaker', urlString, caller, changeOptions),
      togglesIn(record) {
        const isFollowed =
          record instanceof Maker ? (record.iFollowThisMaker ?? false) : record.iFollowThisBuddy;
        return [[record.urlString, isFollowed]];
      },
      lookUp: async (urlString, caller) =>
        (await MakerService.instance().fetchMaker(urlString, false, caller, silentWithTimeout))
          ?.iFollowThisMaker,
    });
  }
}

export const followedMakersProvider = singletonProvider(FollowedMakers.instance);
