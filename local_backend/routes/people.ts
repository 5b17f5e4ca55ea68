import { ok, Refusal, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import type { CustomerState } from '../shop/customer_state.ts';
import { publicProfileRecord } from '../shop/records/public_profile_record.ts';
import { reportReasons, seedProfiles } from '../shop/seed/public_profiles.ts';
import type { Shop } from '../shop/shop.ts';

const privateProfileCode = 902;

export const peopleRoutes = [
  route('GET', 'customer/{url}/profile', ({ customer, params: { url }, shop }) => {
    const person = personAt(shop, url);
    return seedProfiles[url]?.isPrivate && person !== customer
      ? refused(privateProfileCode, 'This profile is private.')
      : ok({ profile: publicProfileRecord(person, shop, customer) });
  }),

  route('GET', 'customer/report-customer-reasons', () => ok({ data: reportReasons })),

  route('POST', 'customer/report-customer', ({ customer, query, shop }) => {
    const code = query.get('reportReasonCode');
    const reason = reportReasons.find((each) => each.active && each.code === code);
    if (!reason) return refused(400, 'Please tell us why.');
    const reportedUrl = query.get('reportedCustomerUrlString') ?? '';
    // Customers can't report themselves. Skip this check for winemakers: they aren't customers, so `personAt` would
    // refuse the request.
    if (!shop.catalogue.makerAt(reportedUrl) && personAt(shop, reportedUrl) === customer) {
      return refused(400, 'This is you.');
    }
    shop.reports.push({
      about: reportedUrl,
      by: customer.details.urlString,
      reason: reason.code,
    });
    return ok();
  }),
];

function personAt({ customers }: Shop, url: string | null): CustomerState {
  const person = customers.find(({ details }) => details.urlString === url);
  if (!person) throw new Refusal(refused(404, 'There is nobody of that name.'));
  return person;
}
