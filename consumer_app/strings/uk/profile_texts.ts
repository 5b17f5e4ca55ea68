export const profileTexts = {
  /** In the order of `ProfileTab`. */
  tabs: ['Community', 'My wines', 'Subscriptions'],
  balance: 'My balance: #balance',
  notifications: 'View notifications',
  newNotifications: 'View notifications, #count new',
  settings: 'Account settings',
};
