import { render, screen, userEvent } from '@testing-library/react-native';
import { HeapEventTrack } from '../../blocs/events/bloc_heap_event';
import { coreRoutes } from '../../routes/core_routes';
import { PageTimerService } from '../../services/page_timer_service';
import { ProviderContainer, ProviderScope, override } from '../../shared/provider_container';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { pageTimerServiceProvider } from '../../top_level_providers';
import { AppNavigation } from './app_navigation';

test('sends `page_interaction` for the page on top, and `first_page_interaction` only once for all tabs', async () => {
  const { tracked } = await localShop();
  const timer = override(pageTimerServiceProvider, () => new PageTimerService());
  await render(
    <ProviderScope container={new ProviderContainer([timer])}>
      <AppNavigation first={coreRoutes.shell} />
    </ProviderScope>,
  );
  await settle(2_000);

  const trackedInteractions = async () => {
    tracked.length = 0;
    await settle(11_000);
    return tracked.flatMap((event) => {
      const isAboutPages = event instanceof HeapEventTrack && /interaction$/.test(event.eventName!);
      return isAboutPages ? `${event.eventName} ${String(event.properties?.().page)}` : [];
    });
  };
  expect(await trackedInteractions()).toEqual([
    'first_page_interaction home',
    'page_interaction home',
  ]);
  const press = (role: 'tab' | 'link' | 'button', name: string | RegExp) =>
    userEvent.press(screen.getByRole(role, { name }));
  await press('tab', 'Search');
  expect(await trackedInteractions()).toEqual(['page_interaction search']);
  await press('link', 'All reds');
  expect(await trackedInteractions()).toEqual(['page_interaction search_results']);
  await press('button', 'Filter');
  expect(await trackedInteractions()).toEqual([
    'first_page_interaction search_filters',
    'page_interaction search_filters',
  ]);
  await press('button', /^View \d+ wines/);
  expect(await trackedInteractions()).toEqual(['page_interaction search_results']);
});
