import type { CustomerState } from '../customer_state.ts';
import { bidsOn, caseOf, type Deal } from '../deals.ts';
import type { Shop } from '../shop.ts';
import { daysFromNow } from './dates.ts';
import { caseContents, caseRecord } from './product_record.ts';

export function dealRecord(deal: Deal, { catalogue }: Shop, customer: CustomerState) {
  const { arrivesInDays, bids, endsAt, id, maximumCases, minimumCases, startsAt } = deal;
  const [keySellingPoint1, keySellingPoint2, keySellingPoint3] = deal.sellingPoints;
  const dealIsOn = bids >= minimumCases;
  const share = (cases: number) => Math.floor((cases / maximumCases) * 100);
  const item = caseOf(deal, catalogue);
  return {
    bidCount: bidsOn(deal, customer).length,
    pitch: {
      id,
      minimumCases,
      maximumCases,
      estimatedDeliveryDate: arrivesInDays === undefined ? null : daysFromNow(arrivesInDays),
      startDate: startsAt,
      endDate: endsAt,
      nowDate: Date.now(),
      price: deal.price,
      keySellingPoint1,
      keySellingPoint2,
      keySellingPoint3,
      statusCode: Date.now() < endsAt ? 'A' : dealIsOn ? 'CS' : 'C',
      mobileCaseProduct: {
        ...caseRecord(item, customer),
        caseContents: caseContents(item, customer),
      },
      onePerCustomer: deal.onePerCustomer ?? false,
    },
    pitchProgress: {
      numberLeft: maximumCases - bids,
      numberSold: bids,
      minPerc: share(minimumCases),
      soldPerc: share(bids),
      dealOutstanding: Math.max(0, minimumCases - bids),
      dealIsOn,
    },
  };
}
