import { orderTexts } from '../../strings/uk/order_texts';

/** The types of order in the order history. */
export enum OrderOption {
  orders = 'OrderOption.orders',
  preorders = 'OrderOption.preorders',
  marketplace = 'OrderOption.marketplace',
}

const names: Readonly<Record<OrderOption, string>> = {
  [OrderOption.orders]: orderTexts.options.orders,
  [OrderOption.preorders]: orderTexts.options.preorders,
  [OrderOption.marketplace]: orderTexts.options.marketplace,
};

export const OrderOptionHelper = {
  orderOptionToString: (option: OrderOption): string => names[option],
};
