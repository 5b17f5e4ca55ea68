/** The types of targets that links and notifications can open. */
export enum NotificationType {
  message = 'NotificationType.message',
  user = 'NotificationType.user',
  tavirMe = 'NotificationType.tavirMe',
  basket = 'NotificationType.basket',
  maker = 'NotificationType.maker',
  product = 'NotificationType.product',
  group = 'NotificationType.group',
  productCase = 'NotificationType.productCase',
  externalBrowser = 'NotificationType.externalBrowser',
  internalBrowser = 'NotificationType.internalBrowser',
  marketplace = 'NotificationType.marketplace',
  assortment = 'NotificationType.assortment',
  thread = 'NotificationType.thread',
  unrecognised = 'NotificationType.unrecognised',
}

/** The codes that the back end uses in notifications. */
const typesByCode = new Map([
  [0, NotificationType.message],
  [1, NotificationType.user],
  [2, NotificationType.tavirMe],
  [3, NotificationType.basket],
  [4, NotificationType.maker],
  [5, NotificationType.product],
  [6, NotificationType.group],
  [8, NotificationType.productCase],
  [9, NotificationType.externalBrowser],
  [10, NotificationType.internalBrowser],
  [11, NotificationType.marketplace],
  [12, NotificationType.assortment],
]);

export const notificationTypeOf = (code: number): NotificationType =>
  typesByCode.get(code) ?? NotificationType.unrecognised;
