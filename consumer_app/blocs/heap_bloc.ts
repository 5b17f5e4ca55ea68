import { deploymentSettings } from '../deployment_settings';
import { analyticsChannel } from '../platform/analytics_channel';
import { crashReporter } from '../platform/crash_reporter';
import { operatingSystem } from '../platform/operating_system';
import { singleton } from '../shared/singletons';
import { AuthService } from '../services/auth_service';
import { CustomerService } from '../services/customer_service';
import { silent } from '../services/http/back_end_call';
import { RegionService } from '../services/region_service';
import { RuleService } from '../services/rule_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  HeapEventAddUserProperties,
  HeapEventIdentifyUser,
  HeapEventSetAppId,
  HeapEventSetNewExisting,
  HeapEventTrack,
} from './events/bloc_heap_event';
import type { EventProperties, HeapEvent } from './events/bloc_heap_event';
import { NetworkState } from './states/network_state';

const newCustomerPage = 'tagmanager/new_existing/heap-new.html';
const existingCustomerPage = 'tagmanager/new_existing/heap-existing.html';

const hasValue = (value: string | null | undefined): value is string => {
  const trimmed = value?.trim() ?? '';
  return trimmed !== '' && trimmed.toLowerCase() !== 'null';
};

/** Removes the query and the fragment. They can hold secrets, such as the token in a password reset link. */
const withoutQuery = (url: string) => url.replace(/[?#][^]*$/, '');
/**
 * True if the property contains a link whose query must be removed, such as "tracking_url". False for "request_url",
 * because `redactUrl` has already removed the secrets from it.
 */
const isLink = (key: string) => /(^|_)url$/.test(key) && !key.startsWith('request');

/**
 * Sends events to Heap, the usage analytics. Removes empty values, and the queries of links, which can contain secrets.
 * Adds whether the customer is a member, and whether they are a new customer.
 */
export class HeapBloc extends BlocEventStateBase<HeapEvent, NetworkState> {
  static readonly instance = singleton('app', () => new HeapBloc());

  private newOrExisting: 'new' | 'existing' | undefined;

  protected async *eventHandler(event: HeapEvent): AsyncGenerator<NetworkState> {
    if (event instanceof HeapEventTrack) {
      this.track(event);
      return;
    }
    if (event instanceof HeapEventAddUserProperties) {
      await analyticsChannel.invoke('addUserProperties', event.properties);
    } else if (event instanceof HeapEventIdentifyUser) {
      await analyticsChannel.invoke('identify', event.identity);
    } else if (event instanceof HeapEventSetAppId) {
      if (operatingSystem.name === 'android') this.send('setAppId', this.getHeapAppId());
    } else if (event instanceof HeapEventSetNewExisting) {
      const isDecided = await this.decideNewOrExisting(event);
      // Reload the customer's details here, since nothing else does so at launch.
      this.refreshCustomer(event).catch(printTrackingError);
      if (!isDecided) return;
    } else event satisfies never;
    yield new NetworkState({ isLoaded: true });
  }

  getHeapAppId(): string {
    const region = AuthService.instance().isLiveBuild ? RegionService.instance().regionString : '';
    const { analyticsIds } = deploymentSettings;
    return analyticsIds[region] ?? analyticsIds.development ?? '';
  }

  private track({ eventName, properties }: HeapEventTrack): void {
    if (!eventName) return;
    try {
      const values = this.completeProperties(properties?.() ?? {});
      const pairs = Object.entries(values).map(([key, value]) => `${key}: ${value}`);
      const line = `${eventName}\n{${pairs.join(', ')}}`;
      console.log(line);
      this.send('track', [eventName, values]);
      crashReporter.log(line);
    } catch (error) {
      printTrackingError(error);
      this.send('track', ['heap_track_exception', { eventName }]);
    }
  }

  private completeProperties(properties: EventProperties): Record<string, string> {
    const values: Record<string, string> = {};
    for (const [key, value] of Object.entries(properties)) {
      if (hasValue(value)) values[key] = isLink(key) ? withoutQuery(value) : value;
    }
    const sorvin = AuthService.instance().customer?.sorvin;
    if (sorvin !== undefined) values.sorvin = String(sorvin);
    if (this.newOrExisting) values.new_existing = this.newOrExisting;
    return values;
  }

  /** Sends without waiting for the result. Errors are only logged, so that analytics never affect the app. */
  private send(method: string, argument: unknown): void {
    analyticsChannel.invoke(method, argument).catch(printTrackingError);
  }

  /**
   * Loads whether the customer is new, and stores that in `newOrExisting` for analytics. Returns false if the request
   * failed.
   */
  private async decideNewOrExisting(event: HeapEventSetNewExisting): Promise<boolean> {
    const rules = RuleService.instance();
    try {
      const content = await rules.fetchContentResponse(
        newCustomerPage,
        { event, bloc: this },
        silent,
      );
      if (!content) {
        this.newOrExisting = undefined;
        return false;
      }
      if (content.templateName === newCustomerPage) this.newOrExisting = 'new';
      if (content.templateName === existingCustomerPage) this.newOrExisting = 'existing';
    } catch (error) {
      printTrackingError(error);
    }
    return true;
  }

  private refreshCustomer(event: HeapEventSetNewExisting): Promise<void> {
    const service = CustomerService.instance();
    return service.renewLocalCustomer(() => service.getCustomer({ event, bloc: this }, silent));
  }
}

function printTrackingError(error: unknown): void {
  console.log('tracking exception occurred');
  console.log(String(error));
  if (error instanceof Error) console.log(error.stack);
}
