import { registerRootComponent } from 'expo';
import './platform/preload_code';
import { productionConfig } from './app_config';
import { ConsumerApp } from './consumer_app';
import { ProviderScope, override } from './shared/provider_container';
import { appConfigProvider } from './top_level_providers';

const overrides = [override(appConfigProvider, () => productionConfig)];

function Main() {
  return (
    <ProviderScope overrides={overrides}>
      <ConsumerApp />
    </ProviderScope>
  );
}

registerRootComponent(Main);
