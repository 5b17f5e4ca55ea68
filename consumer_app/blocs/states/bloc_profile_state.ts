import { absent, blocState } from '../bloc_state';

/** In their order. */
export enum ProfileTab {
  Community = 'ProfileTab.Community',
  MyWines = 'ProfileTab.MyWines',
  Subscriptions = 'ProfileTab.Subscriptions',
}

export class ProfileState extends blocState({
  /** To be shown. Without one, everything stays as it is. */
  tab: absent<ProfileTab>(),
}) {}
