import { act, render, screen } from '@testing-library/react-native';
import { CustomerDetailsBloc } from '../../../blocs/customer_details_bloc';
import { CustomerDetailsEventFetch } from '../../../blocs/events/bloc_customer_details_event';
import { WallPostOrder } from '../../../model/wall_posts/wall_post_order';
import { pageRoute } from '../../../shared/navigation/page_route';
import { endLifetime } from '../../../shared/singletons';
import { localShop } from '../../../testing/local_shop';
import { settle } from '../../../testing/settle';
import { AppNavigation } from '../../navigation/app_navigation';
import { CommunityTab } from './community_tab';

afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

test('reloads the open wall after the customer has changed their name, or the order of posts, in the settings', async () => {
  const { calls, session, shop } = await localShop();
  await render(<AppNavigation first={pageRoute('wall', async () => CommunityTab)} />);
  await settle();

  await act(() => session.updateWallPostOrder(WallPostOrder.newest));
  await settle();
  expect(calls.at(-1)).toContain('orderBy=NEWEST');

  shop.shop.customerByEmail('emma.harding@example.com')!.details.firstName = 'Emily';
  await act(() => new CustomerDetailsBloc().emitEvent(new CustomerDetailsEventFetch()));
  await settle();
  expect(screen.getAllByText('Emily Harding')).not.toHaveLength(0);
  expect(screen.queryByText('Emma Harding')).toBeNull();
  expect(calls.at(-1)).toContain('orderBy=NEWEST');
});
