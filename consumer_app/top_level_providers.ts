import type { ImageSourcePropType } from 'react-native';
import { testConfig } from './app_config';
import { AuthenticationBloc } from './blocs/auth_bloc';
import { BasketBloc } from './blocs/basket_bloc';
import { HeapBloc } from './blocs/heap_bloc';
import type { pictures } from './images';
import {
  autoDisposedProvider,
  permanentProvider,
  singletonProvider,
} from './shared/provider_container';
import { AuthService } from './services/auth_service';
import { FormatService } from './services/format_service';
import { HeapService } from './services/heap_service';
import { MetadataService } from './services/metadata_service';
import { PageTimerService } from './services/page_timer_service';
import { PlatformService } from './services/platform_service';
import { RegionService } from './services/region_service';
import { StringService } from './services/string_service';

// Contains only the providers needed at launch. All others are in the files of their features.

/** The entry point overrides this with the production configuration. */
export const appConfigProvider = permanentProvider(() => testConfig);

export const authServiceProvider = permanentProvider(() => AuthService.instance());
export const authenticationBlocProvider = singletonProvider(AuthenticationBloc.instance);
export const basketBlocProvider = singletonProvider(BasketBloc.instance);

/** The signed-in customer, or `undefined`. */
export const customerProvider = autoDisposedProvider((ref) => {
  const authService = ref.watch(authServiceProvider);
  ref.subscribe((onChange) => authService.followCustomer(onChange));
  return authService.customer;
});

const heapBlocProvider = singletonProvider(HeapBloc.instance);
export const heapServiceProvider = permanentProvider((ref) =>
  HeapService.create(() => ref.read(heapBlocProvider)),
);

// Pass the configuration as a function, not as a value: the services read it each time that they need it.
export const regionServiceProvider = autoDisposedProvider((ref) =>
  RegionService.create(() => ref.read(appConfigProvider)),
);
export const regionProvider = autoDisposedProvider(
  (ref) => ref.watch(regionServiceProvider).region,
);
export const stringServiceProvider = autoDisposedProvider((ref) =>
  StringService.create(() => ref.read(appConfigProvider)),
);
export const formatServiceProvider = autoDisposedProvider((ref) =>
  FormatService.create(() => ref.read(appConfigProvider).region),
);

/**
 * If set, every `CoverImage` shows this picture instead of loading its own. To replace the placeholders that are shown
 * while pictures load, override `networkImageAssetBundleProvider`.
 */
export const imageProviderProvider = autoDisposedProvider<ImageSourcePropType | undefined>(
  () => undefined,
);
export const networkImageAssetBundleProvider = autoDisposedProvider<typeof pictures | undefined>(
  () => undefined,
);

export const platformServiceProvider = permanentProvider(() => new PlatformService());
export const metadataServiceProvider = permanentProvider((ref) =>
  MetadataService.create({
    config: () => ref.read(appConfigProvider),
    platformService: () => ref.read(platformServiceProvider),
  }),
);

export const pageTimerServiceProvider = permanentProvider(
  (ref) => new PageTimerService(ref.read(heapServiceProvider)),
);
