import { render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { pageRoute } from '../shared/navigation/page_route';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { ComponentsPage } from './components_page';

test('renders every shared component', async () => {
  await localShop();
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute('components', async () => ComponentsPage)} />
    </SafeAreaProvider>,
  );
  await settle();
  expect(screen.getAllByLabelText('Join Sunday Roast Society')).not.toEqual([]);
});
