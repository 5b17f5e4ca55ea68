import type { Address } from '../../model/checkout/address';
import type { Product } from '../../model/product/product';
import type { Subscription } from '../../model/subscription/subscription';
import type { FlatProfile } from '../../model/wine_profile/flat_profile';
import type { Profile } from '../../model/wine_profile/profile';
import { absent, blocState } from '../bloc_state';
import { EventState } from '../event_state';

const values = {
  fetchProfile: EventState.inactive,
  fetchQuiz: EventState.inactive,
  completeQuiz: EventState.inactive,
  fetchWineCellaroSettings: EventState.inactive,
  fetchCustomer: EventState.inactive,
  /** The profile that was loaded last: the customer's own, or that of another customer. */
  profile: absent<Profile>(),
  /** The customer's profile in the form that the quiz uses. Updated in place during the quiz. */
  flatProfile: absent<FlatProfile>(),
  /** The Wine Cellaro subscription on offer. */
  subscription: absent<Subscription>(),
  suggestedAddress: absent<Address>(),
  examples: absent<readonly Product[]>(),
  /** True if the quiz page has to show the next question. The page then resets this. */
  nextQuestion: false,
  /**
   * True once the quiz answers are saved. The quiz page then resets this and opens the next page. If the customer has
   * only edited their profile, the quiz page closes instead.
   */
  nextPage: false,
  /** The completed part of the quiz, from 0 to 1. */
  progress: absent<number>(),
};

export type WineProfileChanges = Partial<typeof values>;

export class WineProfileState extends blocState(values) {
  /**
   * Returns a copy of the state with these changes. A value of `undefined` clears its field, while the constructor
   * ignores it.
   */
  copyWith(changes: WineProfileChanges): WineProfileState {
    return Object.assign(new WineProfileState(), this, changes);
  }
}
