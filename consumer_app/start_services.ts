import type { AppConfig } from './app_config';
import { AuthenticationBloc } from './blocs/auth_bloc';
import { HeapEventSetAppId } from './blocs/events/bloc_heap_event';
import { HeapBloc } from './blocs/heap_bloc';
import { pagesForServices } from './routes/core_routes';
import { productRoutes } from './routes/product_routes';
import { AuthService } from './services/auth_service';
import { HttpService } from './services/http_service';
import { RouteService } from './services/route_service';
import { RuleService } from './services/rule_service';
import { installAppPages } from './shared/navigation/app_pages';
import { rootNavigator } from './shared/navigation/page_navigator';
import type { Provider, ProviderContainer } from './shared/provider_container';
import {
  appConfigProvider,
  formatServiceProvider,
  heapServiceProvider,
  metadataServiceProvider,
  platformServiceProvider,
  regionServiceProvider,
  stringServiceProvider,
} from './top_level_providers';

// Their first read makes the singletons that the rest of the app reaches by `instance()`.
const providersOfSingletons: readonly Provider<unknown>[] = [
  stringServiceProvider,
  regionServiceProvider,
  heapServiceProvider,
  metadataServiceProvider,
  platformServiceProvider,
  formatServiceProvider,
];

/** Makes the services that everything else stands on, in the order in which they need each other. */
export function startServices(container: ProviderContainer): void {
  const config: AppConfig = container.read(appConfigProvider);
  // Watched for good, so that the container never forgets them.
  for (const provider of providersOfSingletons) container.subscribe(provider, () => {});

  installAppPages(pagesForServices);
  const authService = AuthService.create(config);
  HttpService.create(authService, AuthenticationBloc.instance());
  authService.ruleService = RuleService.instance();
  RouteService.create(rootNavigator, productRoutes);
  HeapBloc.instance().emitEvent(new HeapEventSetAppId());
}
