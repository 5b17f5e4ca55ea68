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

// Providers that create singletons when they are first read. Before that, calls such as `StringService.instance()`
// throw.
const providersOfSingletons: readonly Provider<unknown>[] = [
  stringServiceProvider,
  regionServiceProvider,
  heapServiceProvider,
  metadataServiceProvider,
  platformServiceProvider,
  formatServiceProvider,
];

/** Creates the services that the app needs at launch. Their order matters, since some of them use earlier ones. */
export function startServices(container: ProviderContainer): void {
  const config: AppConfig = container.read(appConfigProvider);
  // Subscribe permanently, so that the container never disposes the services.
  for (const provider of providersOfSingletons) container.subscribe(provider, () => {});

  installAppPages(pagesForServices);
  const authService = AuthService.create(config);
  HttpService.create(authService, AuthenticationBloc.instance());
  authService.ruleService = RuleService.instance();
  RouteService.create(rootNavigator, productRoutes);
  HeapBloc.instance().emitEvent(new HeapEventSetAppId());
}
