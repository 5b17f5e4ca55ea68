import type { AppConfig } from '../../app_config';
import type { Customer } from '../../model/customer';
import { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import { pageCookies } from '../../platform/page_cookies';
import { preferences } from '../../platform/preferences';
import { localIsoText } from '../../shared/date_text';
import { assignDefined } from '../../shared/defined_entries';
import { Listeners } from '../../shared/listeners';
import { endLifetime } from '../../shared/singletons';
import { BackEndUrls } from './back_end_urls';
import { customerPreferences } from './customer_preferences';
import { urlProdMapping } from './environments';
import {
  customerOfEntries,
  entriesOfCustomer,
  requiredEntries,
  sessionEntries,
} from './session_entries';
import type { SessionValues } from './session_entries';
import { SessionStore, printStoreError } from './session_store';

export interface LocalValues {
  title?: string;
  firstName?: string;
  lastName?: string;
  emailAddress?: string;
  contactNumber?: string;
  contactMobile?: string;
  defaultStateCode?: string;
  sorvin?: boolean;
}

/** Stores the session on the device, so that the customer is still signed in at the next launch. */
export abstract class StoredSession extends BackEndUrls {
  readonly wallPostOrderKeys: Readonly<Record<WallPostOrder, string>> = {
    [WallPostOrder.activity]: 'ACTIVITY',
    [WallPostOrder.newest]: 'NEWEST',
  };
  wallPostOrder: WallPostOrder | undefined;
  customer: Customer | undefined;
  protected readonly store = new SessionStore();
  /** Increases whenever the session ends. Responses to requests of an earlier session are dropped. */
  sessionNumber = 0;
  private readonly customerListeners = new Listeners<void>();
  readonly followCustomer = this.customerListeners.add;

  protected constructor(config: AppConfig) {
    super(config);
  }

  get authToken(): string | undefined {
    return this.store.get('accessToken');
  }

  get customerPassword(): string | undefined {
    return this.store.get('password');
  }

  get biometricsEnabled(): boolean {
    return this.store.get('biometrics') === 'true';
  }

  override get urlString(): string | undefined {
    return this.store.get('urlString');
  }

  /** Selects the back end at launch, and returns its host. Builds for customers always use production. */
  async getApiHostUrl(): Promise<string> {
    await this.readStore();
    let host = this.store.get('apiHostUrl');
    if (!host || !urlProdMapping.has(host)) {
      console.log('api host url not found in storage, getting api host url from config');
      host = this.config.backEndHost;
    }
    if (!this.config.isDevelopmentBuild) {
      console.log('api host url not configurable, switching to prod');
      host = urlProdMapping.get(host) ?? host;
    }
    this.apiHostUrl = host;
    return host;
  }

  setApiHostUrl(host: string): void {
    this.apiHostUrl = host;
    this.store.set({ apiHostUrl: host });
    this.store.write();
  }

  /** Restores the stored session. Returns false if it is missing or incomplete. */
  async checkAlreadyLoggedIn(): Promise<boolean> {
    await this.refreshCustomer();
    const isComplete = requiredEntries.every((name) => this.store.get(name) !== undefined);
    return isComplete && this.customer?.id !== undefined;
  }

  storeCustomer(customer: Customer): void {
    this.forgetPreviousCustomer(customer);
    customer.hashedId ||= this.store.get('hashedId');
    this.store.set(entriesOfCustomer(customer));
    this.setCustomer(customer);
  }

  /**
   * Ends a session that has expired: responses to its requests are dropped. The customer's stored data stays on the
   * device for their next sign-in.
   */
  expireSession(): void {
    this.sessionNumber++;
  }

  async logout(): Promise<void> {
    this.store.delete(sessionEntries);
    this.startNewSession();
    this.setCustomer(undefined);
  }

  async updateLocalValues(birthday: Date | undefined, values: LocalValues = {}): Promise<void> {
    const { defaultStateCode, sorvin, ...texts } = values;
    const changes: SessionValues = {
      ...texts,
      birthday: birthday && localIsoText(birthday, ' '),
      sorvin: sorvin === undefined ? undefined : String(sorvin),
      stateCode: defaultStateCode,
    };
    this.store.set(assignDefined({}, changes));
    this.store.write();
    if (this.customer) this.setCustomer(customerOfEntries(this.store, this.customer));
  }

  async updateBiometricPreference(enabled: boolean, password: string): Promise<void> {
    this.store.set({ biometrics: String(enabled), password: enabled ? password : '' });
    this.store.write();
  }

  async updatePassword(newPassword: string): Promise<void> {
    if (!this.biometricsEnabled) return;
    this.store.set({ password: newPassword });
    this.store.write();
  }

  getWallPostOrderKey(order: WallPostOrder): string {
    return this.wallPostOrderKeys[order];
  }

  updateWallPostOrder(order: WallPostOrder): void {
    this.wallPostOrder = order;
    this.store.set({ wallPostOrder: this.getWallPostOrderKey(order) });
    this.store.write();
    this.setCustomer(this.customer);
  }

  private readStore(): Promise<void> {
    const { sessionNumber } = this;
    return this.store.read(() => sessionNumber === this.sessionNumber);
  }

  private forgetPreviousCustomer(customer: Customer): void {
    if (this.store.get('id') === String(customer.id)) return;
    this.store.delete(sessionEntries.filter((name) => name !== 'apiHostUrl'));
    this.startNewSession();
  }

  private startNewSession(): void {
    this.sessionNumber++;
    this.wallPostOrder = undefined;
    // Clear the website's cookies: otherwise, the website would treat the next customer as the previous one.
    pageCookies.clear();
    preferences.deleteAll(Object.values(customerPreferences)).catch(printStoreError);
    endLifetime('customer');
  }

  private async refreshCustomer(): Promise<void> {
    await this.readStore();
    const id = this.store.get('id');
    const isValidId = id !== undefined && /^-?\d+$/.test(id);
    const base = {
      id: isValidId ? Number(id) : undefined,
      didAuthViaFacebook: this.store.get('didAuthViaFacebook') === 'true',
    };
    const orderKey = this.store.get('wallPostOrder');
    const order = Object.values(WallPostOrder).find(
      (candidate) => this.wallPostOrderKeys[candidate] === orderKey,
    );
    this.wallPostOrder = order ?? WallPostOrder.activity;
    this.setCustomer(customerOfEntries(this.store, base));
  }

  private setCustomer(customer: Customer | undefined): void {
    // A stored customer without an id means that no customer is signed in.
    this.customer = customer?.id === undefined ? undefined : customer;
    this.customerListeners.notify();
  }
}
