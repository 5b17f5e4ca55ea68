export const notificationTexts = {
  title: 'My notifications',
  isNew: 'New',
  nothing: "You don't have any notifications at this time.",
  nothingYet: 'Come back again soon for details of your next free sample!',
};
