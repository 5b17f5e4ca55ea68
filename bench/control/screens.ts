import type { StackNavigationProp } from '@react-navigation/stack';

/** A subscription, which the list of subscriptions passes to `ClubScreen`. */
export interface Club {
  name: string;
  bottles: number;
  frequency: string;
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
