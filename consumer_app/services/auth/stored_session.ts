import type { AppConfig } from '../../app_config';
import type { Customer } from '../../model/customer';
import { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import { preferences } from '../../platform/preferences';
import { secureStore } from '../../platform/secure_store';
import { localIsoText } from '../../shared/date_text';
import { Listeners } from '../../shared/listeners';
import { endLifetime } from '../../shared/singletons';
import { BackEndAddresses } from './back_end_addresses';
import { customerPreferences } from './customer_preferences';
import { urlProdMapping } from './environments';
import {
  customerOfEntries,
  entriesOfCustomer,
  requiredEntries,
  sessionEntries,
} from './session_entries';
import type { SessionEntry, SessionValues } from './session_entries';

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

/** iPhones keep the secure store of a deleted app, but not this mark, without which it counts for nothing. */
const storeMark = 'hasStoredSession';

/**
 * The signed-in session: named texts in memory, mirrored entry by entry in the device's secure store.
 */
export abstract class StoredSession extends BackEndAddresses {
  readonly wallPostOrderKeys: Readonly<Record<WallPostOrder, string>> = {
    [WallPostOrder.activity]: 'ACTIVITY',
    [WallPostOrder.newest]: 'NEWEST',
  };
  wallPostOrder: WallPostOrder | undefined;
  customer: Customer | undefined;
  protected readonly sessionValues = new Map<SessionEntry, string | undefined>();
  /** Another number means another session, for which late replies are not meant. */
  sessionNumber = 0;
  private readonly customerListeners = new Listeners<void>();
  readonly followCustomer = this.customerListeners.add;

  protected constructor(config: AppConfig) {
    super(config);
  }

  get authToken(): string | undefined {
    return this.sessionValues.get('accessToken');
  }

  get customerPassword(): string | undefined {
    return this.sessionValues.get('password');
  }

  get biometricsEnabled(): boolean {
    return this.sessionValues.get('biometrics') === 'true';
  }

  override get urlString(): string | undefined {
    return this.sessionValues.get('urlString');
  }

  /** Chooses the back end at start. Builds for customers always talk to production. */
  async getApiHostUrl(): Promise<string> {
    await this.readKeysFromStorage();
    let host = this.sessionValues.get('apiHostUrl');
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
    this.sessionValues.set('apiHostUrl', host);
    this.writeKeysToStorage();
  }

  /** Reads the session back. One that is incomplete or cannot be read counts as none. */
  async checkAlreadyLoggedIn(): Promise<boolean> {
    await this.refreshCustomer();
    const isComplete = requiredEntries.every((name) => this.sessionValues.get(name) !== undefined);
    return isComplete && this.customer?.id !== undefined;
  }

  storeCustomer(customer: Customer): void {
    this.forgetFormerCustomer(customer);
    customer.hashedId ||= this.sessionValues.get('hashedId');
    this.setEntries(entriesOfCustomer(customer));
    this.setCustomer(customer);
  }

  /** Late replies are for nobody now, but what is stored stays for the next sign-in. */
  expireSession(): void {
    this.sessionNumber++;
  }

  async logout(): Promise<void> {
    this.deleteKeysFromStorage(sessionEntries);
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
    const given = Object.entries(changes).filter(([, value]) => value !== undefined);
    this.setEntries(Object.fromEntries(given));
    this.writeKeysToStorage();
    if (this.customer) this.setCustomer(customerOfEntries(this.sessionValues, this.customer));
  }

  async updateBiometricPreference(enabled: boolean, password: string): Promise<void> {
    this.setEntries({ biometrics: String(enabled), password: enabled ? password : '' });
    this.writeKeysToStorage();
  }

  async updatePassword(newPassword: string): Promise<void> {
    if (!this.biometricsEnabled) return;
    this.setEntries({ password: newPassword });
    this.writeKeysToStorage();
  }

  getWallPostOrderKey(order: WallPostOrder): string {
    return this.wallPostOrderKeys[order];
  }

  updateWallPostOrder(order: WallPostOrder): void {
    this.wallPostOrder = order;
    this.setEntries({ wallPostOrder: this.getWallPostOrderKey(order) });
    this.writeKeysToStorage();
    this.setCustomer(this.customer);
  }

  protected setEntries(values: SessionValues): void {
    for (const [name, value] of Object.entries(values)) {
      this.sessionValues.set(name as SessionEntry, value);
    }
  }

  /** Nobody waits for the writes; the store carries them out in this order. */
  protected writeKeysToStorage(): void {
    preferences.writeFlag(storeMark, true).catch(printStoreError);
    for (const [name, value] of this.sessionValues) {
      if (value !== undefined) secureStore.write(name, value).catch(printStoreError);
    }
  }

  private async readKeysFromStorage(): Promise<void> {
    const { sessionNumber } = this;
    // Whoever has just installed the app need not be the customer who deleted it.
    const isOurs = await preferences.readFlag(storeMark).catch(() => true);
    if (sessionNumber !== this.sessionNumber) return;
    if (!isOurs) this.deleteKeysFromStorage(sessionEntries);
    for (const name of sessionEntries) {
      const value = await secureStore.read(name);
      if (sessionNumber !== this.sessionNumber) return;
      this.sessionValues.set(name, value);
    }
  }

  private deleteKeysFromStorage(names: readonly SessionEntry[]): void {
    for (const name of names) {
      secureStore.delete(name).catch(printStoreError);
      this.sessionValues.delete(name);
    }
  }

  private forgetFormerCustomer(customer: Customer): void {
    if (this.sessionValues.get('id') === String(customer.id)) return;
    this.deleteKeysFromStorage(sessionEntries.filter((name) => name !== 'apiHostUrl'));
    this.startNewSession();
  }

  private startNewSession(): void {
    this.sessionNumber++;
    this.wallPostOrder = undefined;
    preferences.deleteAll(Object.values(customerPreferences)).catch(printStoreError);
    endLifetime('customer');
  }

  private async refreshCustomer(): Promise<void> {
    await this.readKeysFromStorage();
    const id = this.sessionValues.get('id');
    const isReadable = id !== undefined && /^-?\d+$/.test(id);
    const base = {
      id: isReadable ? Number(id) : undefined,
      didAuthViaFacebook: this.sessionValues.get('didAuthViaFacebook') === 'true',
    };
    const orderKey = this.sessionValues.get('wallPostOrder');
    const order = Object.values(WallPostOrder).find(
      (candidate) => this.wallPostOrderKeys[candidate] === orderKey,
    );
    this.wallPostOrder = order ?? WallPostOrder.activity;
    this.setCustomer(customerOfEntries(this.sessionValues, base));
  }

  private setCustomer(customer: Customer | undefined): void {
    // A record without an id belongs to nobody who is signed in.
    this.customer = customer?.id === undefined ? undefined : customer;
    this.customerListeners.tell();
  }
}

function printStoreError(error: unknown): void {
  console.log('A store of the device failed', error);
}
