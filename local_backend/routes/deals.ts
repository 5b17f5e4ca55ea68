import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import { bid, caseOf } from '../shop/deals.ts';
import { dealRecord } from '../shop/records/deal_record.ts';

const noSuchDeal = () => refused(404, 'There is no such deal.');

export const dealRoutes = [
  route('GET', 'pitch/latest', ({ customer, shop }) => {
    const { latest } = shop.deals;
    if (!latest) return refused(400, 'There is no group deal at present.');
    return ok(dealRecord(latest, shop, customer));
  }),

  route('GET', 'pitch/{id}', ({ customer, params, shop }) => {
    const deal = shop.deals.find(Number(params.id));
    return deal ? ok(dealRecord(deal, shop, customer)) : noSuchDeal();
  }),

  route('POST', 'pitch/bidCurrent', ({ customer, query, shop }) => {
    const deal = shop.deals.find(Number(query.get('pitchId')));
    if (!deal) return noSuchDeal();
    bid(deal, Number(query.get('quantity') ?? 1), customer, caseOf(deal, shop.catalogue));
    return ok();
  }),
];
