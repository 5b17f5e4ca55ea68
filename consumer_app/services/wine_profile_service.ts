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

/** What was found: a customer need not have a profile. */
interface FoundProfile {
  readonly profile: Profile | undefined;
}

const liked = 1;

/** The answers that were given last stay. */
const newProfiles = singleton('customer', () => new SerialQueue());

const jsonOf = (profile: Partial<Profile> = {}) => JSON.parse(JSON.stringify(profile));

/** Whether the stored profile says all that was sent. Null stands for what it leaves out. */
const says = (stored: unknown, sent: unknown): boolean =>
  sent instanceof Object
    ? Object.entries(sent).every(([name, value]) => says(Object(stored)[name], value))
    : (stored ?? null) === (sent ?? null);

/** Keeps the customer's taste profile at the back end. */
export class WineProfileService {
  private static readonly shared = new WineProfileService();

  static instance(): WineProfileService {
    return this.shared;
  }

  /** Nothing when the request failed. */
  fetchWineProfile(
    caller: Caller,
    options: Pick<GetOptions, 'noRetryOnTimeout' | 'reportFailure'> = {},
  ): Promise<FoundProfile | undefined> {
    return callBackEnd<FoundProfile>(caller, 'get', path`taster/profile`, {
      ...options,
      codes: { 404: () => ({ profile: undefined }) },
      read: (data) => ({ profile: Profile.fromJson(object(data).profile) }),
    });
  }

  /** The profile of somebody else. */
  fetchProfileOf(urlString: string, caller: Caller): Promise<FoundProfile | undefined> {
    return callBackEnd<FoundProfile>(caller, 'get', path`taster/${urlString}/profile`, {
      // Some show it to nobody.
      codes: { 404: () => ({ profile: undefined }), 902: () => ({ profile: undefined }) },
      read: (data) => {
        const { profile } = object(data);
        return { profile: profile ? Profile.fromJson(profile) : undefined };
      },
    });
  }

  /** A few wines of a style, for customers who want to know what it is like. */
  async fetchExamples(style: WineStyle, caller: Caller): Promise<Product[] | undefined> {
    const name = WineStyleService.recommendationParamMapping[style]?.toLowerCase();
    if (name === undefined) return [];
    return callBackEnd(caller, 'get', path`products/style/${name}`, {
      read: (data) => definedItems(AssortmentResponse.fromJson(data).products),
    });
  }

  /** Puts the profile in the place of the stored one, or only changes what it holds. */
  updateWineProfile(
    overwriteOldProfile: boolean,
    profile: Partial<Profile>,
    caller: Caller,
  ): Promise<ChangeOutcome> {
    const method = overwriteOldProfile ? 'post' : 'patch';
    return newProfiles().run(() =>
      changeAtBackEnd(caller, method, path`taster/profile`, {
        body: profile,
        needsConfirmation: false,
        isApplied: async () => {
          const found = await this.fetchWineProfile(caller, silent);
          return found && says(jsonOf(found.profile), jsonOf(profile));
        },
      }),
    );
  }

  /** A style that was never rated counts as liked. */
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
          scoreToStylePreference(profile?.wineProfile?.averageScoreForStyle(style) ?? liked),
        ]),
      ),
    });
  }
}
