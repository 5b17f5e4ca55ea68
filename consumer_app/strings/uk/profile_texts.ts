export const profileTexts = {
  /** The names of the tabs, in the order of `ProfileTab`. */
  tabs: ['Community', 'My wines', 'Subscriptions'],
  balance: 'My balance: #balance',
  notifications: 'View notifications',
  newNotifications: 'View notifications, #count new',
  settings: 'Account settings',
};
