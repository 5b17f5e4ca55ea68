import { analyticsChannel } from '../platform/analytics_channel.fake';
import { scriptedBackEnd } from '../testing/back_end';
import { settled } from '../testing/bloc_states';
import { HeapEventTrack } from './events/bloc_heap_event';
import { HeapBloc } from './heap_bloc';

test('analytics learn of a link where it leads, and none of its secrets', async () => {
  scriptedBackEnd({});
  const url = 'https://www.tavirwines.example/customer/newpassword';
  const properties = () => ({ url: `${url}?token=secret#secret`, tracking_url: `${url}?parcel=7` });
  HeapBloc.instance().emitEvent(new HeapEventTrack('view_web_page', properties));
  await settled();
  const { argument } = analyticsChannel.calls.at(-1)!;
  expect(argument).toEqual(['view_web_page', { url, tracking_url: url }]);
});
