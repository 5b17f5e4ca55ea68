/** Texts for the monthly payment of members, and for the results of changing it. */
export const savingsTexts = {
  title: 'My Sorvin account',
  introduction:
    "Here's where you can manage your Sorvin preferences, and get reminders about the perks of being an Sorvin!",
  instructions: 'My instructions',
  current:
    'You currently save #amount on the #day day of each month. Update your preferences below. Any changes you make will take effect from the next calendar month.',
  amount: 'Monthly amount',
  perMonth: '#amount per month',
  day: 'Payment day',
  paidOn: 'Paid on the #day',
  update: 'Update',
  updated: 'Your payment instructions have been updated',
  outcomeUnknown:
    'We can’t tell yet whether your change has arrived. Tap to see what you save now.',
  saveMore:
    'Would you like to save up more? Here are a few reasons why bumping up your monthly Sorvin contribution makes perfect sense:',
  reasons: [
    "It'll mean fewer orders where you need to make an ad-hoc payment on your credit or debit card.",
    'More upfront funding helps our winemakers secure and make more delicious wines.',
    'The more we have in the kitty, the earlier we can back winemaker projects and sign off on new vintages.',
  ],
  perksTitle: 'My perks',
  reminder: "Here's a reminder of what you get as an Sorvin…",
  perks: [
    'Save up to 33% every time you buy: Only Sorvins have access to exclusive savings across the full Tavir range',
    "A free sample every month: We'll add a premium free bottle of wine to your basket each month, all you have to do is checkout with another 12 bottles to claim it!",
    'Sorvin exclusive wines: Not a drop of these special (often game-changing) wines can be tasted unless you have your wings',
    'Invitations to exclusive tastings: Meet our world class winemakers, taste their wines and hear their stories. Check it out below!',
  ],
  noMember: 'You’re not a Sorvin yet',
  noMemberText:
    'Only Sorvins save up for their wine, so there is no monthly payment to look after here. If you’d like to become one, or think that you are, please get in touch with us ',
  here: 'here',
};
