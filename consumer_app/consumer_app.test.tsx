import { act, render } from '@testing-library/react-native';
import { productionConfig } from './app_config';
import { ConsumerApp } from './consumer_app';
import { ProviderScope, override } from './shared/provider_container';
import { settle } from './testing/settle';
import { appConfigProvider } from './top_level_providers';

const openWindow = () =>
  render(
    <ProviderScope overrides={[override(appConfigProvider, () => productionConfig)]}>
      <ConsumerApp />
    </ProviderScope>,
  );

test('keeps showing the app in a new window when the previous window is unmounted', async () => {
  const previous = await openWindow();
  await settle();
  const next = await openWindow();
  await act(() => previous.unmount());
  await settle();
  expect(next.getByPlaceholderText('Password')).toBeOnTheScreen();
});
