/** Texts for moving subscriptions to another card or address before the customer removes the current one. */
export const transferTexts = {
  title: 'This #item is being used by the following subscriptions',
  message: 'Please select another #item for your subscriptions before deleting this #item.',
  labels: { card: 'New card', address: 'New address' },
  confirm: 'Update subscription and delete',
  noneFound:
    'We couldn’t find the subscriptions that have to move first, so nothing has been deleted. Please try again.',
};
