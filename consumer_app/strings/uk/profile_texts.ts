import { ProfileTab } from '../../blocs/states/bloc_profile_state';

export const profileTexts = {
  tabs: {
    [ProfileTab.Community]: 'Community',
    [ProfileTab.MyWines]: 'My wines',
    [ProfileTab.Subscriptions]: 'Subscriptions',
  },
  balance: 'My balance: #balance',
  notifications: 'View notifications',
  newNotifications: 'View notifications, #count new',
  settings: 'Account settings',
};
