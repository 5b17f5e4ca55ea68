import { pageRoute } from '../shared/navigation/page_route';

export const cardRoutes = {
  myCards: pageRoute('cards', async () => (await import('../pages/my_cards_page')).MyCardsPage),
  /**
   * The form for a new card. `push` returns the message to show after the page has closed, such as whether the card was
   * added.
   */
  addCard: pageRoute('add_card', async () => (await import('../pages/add_card_page')).AddCardPage),
  verifyCard: pageRoute(
    'verify_card',
    async () => (await import('../pages/verify_card_page')).VerifyCardPage,
  ),
};
