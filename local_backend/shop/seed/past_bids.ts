import { daysFromNow } from '../records/dates.ts';

/** A customer's bid in a group deal, as sent to the app. */
export interface Bid {
  id: number;
  pitchId: number;
  productDescription: string;
  status: string;
  bidPrice: number;
  bidDate: number;
  estimatedDeliveryDate?: number;
}

const bidsByCustomer: Readonly<Record<string, () => Bid[]>> = {
  'emma-harding': () => [
    {
      id: 51207,
      pitchId: 612,
      productDescription: 'Six bottles of Iker Zubialdea’s cellar clearance',
      status: 'Deal on',
      bidPrice: 47.5,
      bidDate: daysFromNow(-9),
      estimatedDeliveryDate: daysFromNow(12),
    },
    {
      id: 50888,
      pitchId: 604,
      productDescription: 'Twelve half bottles from a barrel that leaked',
      status: 'Not enough bidders',
      bidPrice: 62,
      bidDate: daysFromNow(-40),
    },
  ],
};

export const pastBids = (urlString: string): Bid[] => bidsByCustomer[urlString]?.() ?? [];
