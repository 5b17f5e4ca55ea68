import { ok, refused } from '../server/backend_response.ts';
import { jsonOf, route } from '../server/route.ts';
import { noTaste } from '../shop/seed/tastes.ts';
import { changeTaste, parseTaste } from '../shop/taste.ts';

const noProfile = () => refused(404, 'There is no taste profile yet.');
const unreadable = () => refused(400, 'The scores of a profile are whole numbers from -1 to 2.');

export const tasteRoutes = [
  route('GET', 'taster/profile', ({ customer: { taste } }) =>
    taste ? ok({ profile: taste }) : noProfile(),
  ),

  route('POST', 'taster/profile', ({ call, customer }) => {
    const taste = parseTaste(jsonOf(call));
    if (!taste) return unreadable();
    customer.taste = { ...noTaste, ...taste };
    return ok();
  }),

  route('PATCH', 'taster/profile', ({ call, customer }) => {
    const changes = parseTaste(jsonOf(call));
    if (!changes) return unreadable();
    customer.taste = changeTaste(customer.taste ?? noTaste, changes);
    return ok();
  }),

  route('GET', 'taster/{url}/profile', ({ params, shop }) => {
    const person = shop.customers.find(({ details }) => details.urlString === params.url);
    return person?.taste ? ok({ profile: person.taste }) : noProfile();
  }),

  route('POST', 'poll/code/{code}/submit', ({ call }) => {
    const votes: unknown = jsonOf(call);
    const hasVotes = Array.isArray(votes) && votes.length > 0;
    return hasVotes ? ok() : refused(400, 'There is no vote.');
  }),
];
