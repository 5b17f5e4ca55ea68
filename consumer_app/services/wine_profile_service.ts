import type { Caller } from '../blocs/bloc_event_state_base';
import { AssortmentResponse } from '../model/assortment_response';
import type { Product } from '../model/product/product';
import { FlatProfile } from '../model/wine_profile/flat_profile';
import {
  scoreToStylePreference,
  stringToCategoryPreference,
  stringToProfilePreference,
  stringToVariantPreference,
} from '../model/wine_profile/preferences';
import { Profile } from '../model/wine_profile/profile';
import { ratedStyles } from '../model/wine_profile/style_questions';
import type { WineStyle } from '../model/wine_profile/wine_style';
import { object } from '../shared/json_model';
import { singleton } from '../shared/singletons';
import { SerialQueue } from '../shared/serial_queue';
import { path } from '../shared/url';
import { definedItems } from '../shared/defined_items';
import { callBackEnd, silent } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';
import type { GetOptions } from './http/request_options';
import { WineStyleService } from './wine_style_service';

/**
 * The result of a successful request. `profile` is `undefined` if the customer has none, or has hidden it from others.
 */
interface FoundProfile {
  readonly profile: Profile | undefined;
}

const likedScore = 1;

/** Saves wine profiles one at a time, so that the latest answers are stored last. */
const saveQueue = singleton('customer', () => new SerialQueue());

const jsonOf = (profile: Partial<Profile> = {}) => JSON.parse(JSON.stringify(profile));

/** True if the stored profile contains all values that were sent. Treats a missing value like null. */
const containsValues = (stored: unknown, sent: unknown): boolean =>
  sent instanceof Object
    ? Object.entries(sent).every(([name, value]) => containsValues(Object(stored)[name], value))
    : (stored ?? null) === (sent ?? null);

/** Loads and saves wine profiles, which describe the taste of customers. */
export class WineProfileService {
  private static readonly shared = new WineProfileService();

  static instance(): WineProfileService {
    return this.shared;
  }

  /** Returns `undefined` if the request failed. */
  fetchWineProfile(
    caller: Caller,
    options: Pick<GetOptions, 'noRetryOnTimeout' | 'onFailure'> = {},
  ): Promise<FoundProfile | undefined> {
    return callBackEnd<FoundProfile>(caller, 'get', path`taster/profile`, {
      ...options,
      codes: { 404: () => ({ profile: undefined }) },
      read: (data) => ({ profile: Profile.fromJson(object(data).profile) }),
    });
  }

  fetchProfileOf(urlString: string, caller: Caller): Promise<FoundProfile | undefined> {
    return callBackEnd<FoundProfile>(caller, 'get', path`taster/${urlString}/profile`, {
      // 902: the customer has hidden their profile.
      codes: { 404: () => ({ profile: undefined }), 902: () => ({ profile: undefined }) },
      read: (data) => {
        const { profile } = object(data);
        return { profile: profile ? Profile.fromJson(profile) : undefined };
      },
    });
  }

  /** Returns a few wines of a style, as examples. */
  async fetchExamples(style: WineStyle, caller: Caller): Promise<Product[] | undefined> {
    const name = WineStyleService.recommendationParamMapping[style]?.toLowerCase();
    if (name === undefined) return [];
    return callBackEnd(caller, 'get', path`products/style/${name}`, {
      read: (data) => definedItems(AssortmentResponse.fromJson(data).products),
    });
  }

  /** Replaces the stored profile. If `overwriteOldProfile` is false, only changes the given values. */
  updateWineProfile(
    overwriteOldProfile: boolean,
    profile: Partial<Profile>,
    caller: Caller,
  ): Promise<ChangeOutcome> {
    const method = overwriteOldProfile ? 'post' : 'patch';
    return saveQueue().run(() =>
      changeAtBackEnd(caller, method, path`taster/profile`, {
        body: profile,
        requiresResponseCode: false,
        isApplied: async () => {
          const found = await this.fetchWineProfile(caller, silent);
          return found && containsValues(jsonOf(found.profile), jsonOf(profile));
        },
      }),
    );
  }

  /**
   * Converts a stored profile to a `FlatProfile`, with one preference for each style. Styles that were never rated
   * count as liked.
   */
  flattenProfile(profile: Profile | undefined): FlatProfile {
    return Object.assign(new FlatProfile(), {
      adventurous: profile?.adventurous ?? true,
      bottlesPerWeek: stringToProfilePreference(profile?.bottlesPerWeek),
      expertLevel: stringToProfilePreference(profile?.expertLevel),
      spendEveryDay: stringToProfilePreference(profile?.spendEveryDay),
      spendSpecial: stringToProfilePreference(profile?.spendSpecial),
      subStylePreference: stringToVariantPreference(profile?.subStylePreference),
      colourPreference: stringToCategoryPreference(profile?.colourPreference),
      stylePreferences: new Map(
        ratedStyles.map((style) => [
          style,
          scoreToStylePreference(profile?.wineProfile?.averageScoreForStyle(style) ?? likedScore),
        ]),
      ),
    });
  }
}
