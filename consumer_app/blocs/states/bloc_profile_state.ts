import { absent, blocState } from '../bloc_state';

/** The tabs of the profile, from left to right. */
export enum ProfileTab {
  Community = 'ProfileTab.Community',
  MyWines = 'ProfileTab.MyWines',
  Subscriptions = 'ProfileTab.Subscriptions',
}

export class ProfileState extends blocState({
  /** The tab to select. If missing, the current one stays. */
  tab: absent<ProfileTab>(),
}) {}
