import { Refusal, refused } from '../server/backend_response.ts';
import type { Catalogue } from './catalogue.ts';
import type { CustomerState } from './customer_state.ts';
import { daysFromNow } from './records/dates.ts';
import { type DealName, type SeedDeal, seedDeals } from './seed/deals.ts';
import type { WineCase } from './seed/item.ts';

const day = 24 * 60 * 60 * 1000;

export interface Deal extends Omit<SeedDeal, 'startsInDays' | 'endsInDays'> {
  startsAt: number;
  endsAt: number;
}

/** The group deals. The app shows the `latest` on the home tab while it is active. */
export class Deals {
  readonly all: Deal[] = Object.values<SeedDeal>(seedDeals).map(
    ({ startsInDays, endsInDays, ...deal }) => ({
      ...deal,
      startsAt: Date.now() + startsInDays * day,
      endsAt: Date.now() + endsInDays * day,
    }),
  );
  latest = this.find(seedDeals.belowMinimum.id);

  /** Chooses the `latest` deal. `endsIn` makes the deal end after so many milliseconds. */
  setLatest(name: DealName | 'none', endsIn?: number): void {
    this.latest = name === 'none' ? undefined : this.find(seedDeals[name].id);
    if (this.latest && endsIn !== undefined) this.latest.endsAt = Date.now() + endsIn;
  }

  find(id: number): Deal | undefined {
    return this.all.find((deal) => deal.id === id);
  }
}

export const bidsOn = (deal: Deal, { bids }: CustomerState) =>
  bids.filter(({ pitchId }) => pitchId === deal.id);

/** Returns the case of a deal, with the deal's name, winemaker and price. */
export function caseOf(deal: Deal, catalogue: Catalogue): WineCase {
  const item = catalogue.itemAt(deal.caseUrl) as WineCase;
  const { marketPrice: listPrice, name = item.name, price } = deal;
  const [winemakerName, winemakerUrl] = deal.maker ?? [item.winemakerName, item.winemakerUrl];
  const prices = { listPrice, salePrice: price, sorvinPrice: price };
  return { ...item, ...prices, name, winemakerName, winemakerUrl } as WineCase;
}

/** Adds the customer's bids, or refuses them. Bids are free until the deal succeeds, so this takes no payment. */
export function bid(deal: Deal, quantity: number, customer: CustomerState, item: WineCase): void {
  const refuse = (message: string) => {
    throw new Refusal(refused(400, message));
  };
  if (Date.now() < deal.startsAt) refuse('This deal has not begun yet.');
  if (Date.now() >= deal.endsAt) refuse('This deal has ended, so we could not take your bid.');
  if (deal.bids + quantity > deal.maximumCases) refuse('Every case of this deal has been taken.');
  if (deal.onePerCustomer && bidsOn(deal, customer).length > 0) {
    refuse('You have bid on this deal already. There is one case for each customer.');
  }
  for (let count = 0; count < quantity; count++) {
    deal.bids += 1;
    customer.bids.unshift({
      id: Math.max(51_300, ...customer.bids.map(({ id }) => id)) + 1,
      pitchId: deal.id,
      productDescription: item.name,
      status: 'Bid received',
      bidPrice: deal.price,
      bidDate: Date.now(),
      ...(deal.arrivesInDays !== undefined && {
        estimatedDeliveryDate: daysFromNow(deal.arrivesInDays),
      }),
    });
  }
}
