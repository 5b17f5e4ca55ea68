import { act, render, screen } from '@testing-library/react-native';
import { linkedRoutes } from '../routes/linked_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { noResponse } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { press } from '../testing/press';
import { settle } from '../testing/settle';
import { somePage } from '../testing/some_page';
import { AppNavigation } from '../widgets/navigation/app_navigation';

test('replaces the skeleton with an error if a promotion does not load, and reloads it after a tap', async () => {
  const call = 'GET promotion/autumn-reds';
  const { responses } = await localShop({ [call]: noResponse });
  await render(<AppNavigation first={somePage} />);
  await settle();
  await act(() => void rootNavigator.push(linkedRoutes.promo, { contentPath: 'autumn-reds' }));
  await settle();
  expect(screen.queryByRole('progressbar')).toBeNull();
  delete responses[call];
  await press(/tap to refresh/);
  expect(screen.getByText('Reds for the first cold evening')).toBeOnTheScreen();
});
