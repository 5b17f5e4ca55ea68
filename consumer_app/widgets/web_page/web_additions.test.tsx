import { cancelEvents } from '../../shared/event_origin';
import { endLifetime } from '../../shared/singletons';
import { scriptedBackEnd } from '../../testing/back_end';
import { settle } from '../../testing/settle';
import { WebAdditions } from './web_additions';

afterEach(() => endLifetime('customer'));

test('opens no login page if the customer cancels a password prompt while a product is being added', async () => {
  const { calls, reports } = scriptedBackEnd({
    'POST cart/add': () => {
      cancelEvents();
      return {};
    },
    'GET cart/summary': { status: 401 },
  });
  new WebAdditions().add(101, false, undefined);
  await settle(5000);
  expect(calls).toContain('GET cart/summary');
  expect(reports).toEqual([]);
});
