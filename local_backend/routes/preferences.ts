import { ok, refused } from '../server/backend_response.ts';
import { jsonOf, route } from '../server/route.ts';
import { everyMessage, messageGroups, preferenceGrid } from '../shop/messages.ts';

const preferences = 'settings/communicationpreference';

export const preferenceRoutes = [
  route('GET', `${preferences}/get`, ({ customer }) =>
    ok({ communicationPreferences: preferenceGrid(customer) }),
  ),

  route('GET', `${preferences}/config`, () =>
    ok({
      config: {
        enabled: true,
        introCopy: 'Stay in the loop',
        outroCopy: 'You can change your mind at any time.',
        freeSamplesCopy: 'Free samples to try with my next order',
        freeSamplesTypes: messageGroups.freeSamples,
        offersCopy: 'Offers and sales on wines that I might like',
        offersTypes: messageGroups.offers,
        communityNewsCopy: 'Tastings near me, and news from the winemakers whose wine I drink',
        communityNewsTypes: messageGroups.communityNews,
      },
    }),
  ),

  route('POST', `${preferences}/toggle`, ({ query, customer }) => {
    const message = `${query.get('cpTypeName')} ${query.get('cpMethod')}`;
    if (!everyMessage.includes(message)) return refused(400, 'We do not send such messages.');
    if (query.get('active') === 'true') customer.wantedMessages.add(message);
    else customer.wantedMessages.delete(message);
    return ok();
  }),

  route('POST', `${preferences}/toggleall`, ({ query, customer }) => {
    customer.wantedMessages.clear();
    if (query.get('active') === 'true')
      for (const message of everyMessage) customer.wantedMessages.add(message);
    return ok();
  }),

  route('POST', `${preferences}/togglegroup`, ({ call, customer }) => {
    const changes = jsonOf(call);
    if (!Array.isArray(changes)) return refused(400, 'The body must be a list.');
    for (const { cpTypeName, cpMethod, active } of changes) {
      const message = `${cpTypeName} ${cpMethod}`;
      if (active) customer.wantedMessages.add(message);
      else customer.wantedMessages.delete(message);
    }
    return ok();
  }),
];
