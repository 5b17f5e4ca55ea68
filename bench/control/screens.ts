import type { StackNavigationProp } from '@react-navigation/stack';

/** A subscription, with the data that the list of subscriptions has already loaded. */
export interface Club {
  name: string;
  bottles: number;
  every: string;
  price: number;
  deliveryFrom: number;
  address: string;
  cardDigits: string;
}

export type Screens = {
  Shell: undefined;
  Wine: { url: string };
  Maker: { url: string };
  Person: { url: string };
  Club: Club;
  Orders: undefined;
};
export type Navigation = StackNavigationProp<Screens>;
