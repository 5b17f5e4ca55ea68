import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { RecommendedEventRefreshCache } from '../../blocs/events/bloc_recommended_event';
import { RecommendedBloc } from '../../blocs/recommended_bloc';
import { pageRoute } from '../../shared/navigation/page_route';
import { endLifetime } from '../../shared/singletons';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { swipeRow } from '../../testing/swipe_row';
import { AppNavigation } from '../navigation/app_navigation';
import { RecommendedWines } from './recommended_wines';

afterEach(() => endLifetime('customer'));

test('scrolls the recommended wines back to the first one after a refresh', async () => {
  const { holdResponses } = await localShop();
  const bloc = new RecommendedBloc({ cacheResults: true });
  await render(
    <SafeAreaProvider>
      <AppNavigation
        first={pageRoute('home', async () => () => <RecommendedWines bloc={bloc} />)}
      />
    </SafeAreaProvider>,
  );
  await settle();
  const first = () => screen.queryByRole('button', { name: bloc.products![0]!.name! });
  expect(first()).toBeOnTheScreen();
  await swipeRow(first()!, 6);
  expect(first()).toBeNull();

  const release = holdResponses('GET products/recommendations');
  await act(async () => bloc.emitEvent(new RecommendedEventRefreshCache()));
  await settle();
  await act(async () => void release(0));
  await settle();
  expect(first()).toBeOnTheScreen();
});
