import { analyticsChannel } from '../platform/analytics_channel.fake';
import { AuthService } from '../services/auth_service';
import { noResponse, scriptedBackEnd } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { HeapEventSetNewExisting, HeapEventTrack } from './events/bloc_heap_event';
import { HeapBloc } from './heap_bloc';

test('sends links to analytics without their query and fragment, which can hold secrets', async () => {
  scriptedBackEnd({});
  const url = 'https://www.tavirwines.example/customer/newpassword';
  const properties = () => ({ url: `${url}?token=secret#secret`, tracking_url: `${url}?parcel=7` });
  HeapBloc.instance().emitEvent(new HeapEventTrack('view_web_page', properties));
  await settled();
  const { argument } = analyticsChannel.calls.at(-1)!;
  expect(argument).toEqual(['view_web_page', { url, tracking_url: url }]);
});

test("reloads the customer's details at launch, even if the app can't load whether they are a new customer", async () => {
  const { shop } = await localShop({ 'GET content/assortment': noResponse });
  shop.shop.customers[0]!.details.firstName = 'Emily';
  await statesAfter(HeapBloc.instance(), new HeapEventSetNewExisting());
  expect(AuthService.instance().customer?.firstName).toBe('Emily');
});
