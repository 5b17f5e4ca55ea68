import type { AppConfig } from '../../app_config';
import { Customer } from '../../model/customer';
import { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import { secureStore } from '../../platform/secure_store';
import { parseDateText } from '../../shared/date_text';
import { localIsoText } from '../../shared/json_model';
import { endLifetime } from '../../shared/singletons';
import { BackEndAddresses } from './back_end_addresses';
import { urlProdMapping } from './environments';

const requiredEntries = [
  'accessToken',
  'accessTokenDate',
  'urlString',
  'firstName',
  'lastName',
  'emailAddress',
  'birthday',
  'contactNumber',
  'didAuthViaFacebook',
  'hashedId',
  'id',
  'wallPostOrder',
  'biometrics',
  'password',
] as const;

const optionalEntries = [
  'title',
  'contactMobile',
  'stateCode',
  'staffType',
  'apiHostUrl',
  'sorvin',
] as const;

type SessionEntry = (typeof requiredEntries | typeof optionalEntries)[number];

const entryNames: readonly SessionEntry[] = [...requiredEntries, ...optionalEntries];

/** Stored for customers without a birthday; the checkout asks for a date when it finds this year. */
const noBirthday = new Date(1900, 0, 1);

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
  private readonly customerListeners = new Set<() => void>();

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

  followCustomer(onChange: () => void): () => void {
    this.customerListeners.add(onChange);
    return () => void this.customerListeners.delete(onChange);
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
    this.setEntries({
      title: customer.title,
      firstName: customer.firstName,
      lastName: customer.lastName,
      emailAddress: customer.emailAddress,
      birthday: localIsoText(customer.birthday ?? noBirthday),
      contactNumber: customer.contactNumber,
      contactMobile: customer.contactMobile,
      staffType: customer.staffType,
      sorvin: String(customer.sorvin ?? null),
      hashedId: customer.hashedId || this.sessionValues.get('hashedId'),
      id: customer.id === undefined ? undefined : String(customer.id),
      urlString: customer.urlString,
    });
    customer.hashedId ||= this.sessionValues.get('hashedId');
    this.setCustomer(customer);
  }

  async logout(): Promise<void> {
    this.deleteKeysFromStorage(entryNames);
    this.startNewSession();
    this.setCustomer(undefined);
  }

  async updateLocalValues(birthday: Date | undefined, values: LocalValues = {}): Promise<void> {
    const { defaultStateCode, sorvin, ...texts } = values;
    const changes: Partial<Record<SessionEntry, string | undefined>> = {
      ...texts,
      birthday: birthday && localIsoText(birthday, ' '),
      sorvin: sorvin === undefined ? undefined : String(sorvin),
      stateCode: defaultStateCode,
    };
    const given = Object.entries(changes).filter(([, value]) => value !== undefined);
    this.setEntries(Object.fromEntries(given));
    this.writeKeysToStorage();
    if (this.customer) this.setCustomer(this.customerFromEntries(this.customer));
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

  async updateWallPostOrder(order: WallPostOrder): Promise<void> {
    this.setEntries({ wallPostOrder: this.getWallPostOrderKey(order) });
    this.writeKeysToStorage();
    await this.refreshCustomer();
  }

  protected setEntries(values: Partial<Record<SessionEntry, string | undefined>>): void {
    for (const [name, value] of Object.entries(values)) {
      this.sessionValues.set(name as SessionEntry, value);
    }
  }

  /** Nobody waits for the writes; the store carries them out in this order. */
  protected writeKeysToStorage(): void {
    for (const [name, value] of this.sessionValues) {
      if (value !== undefined) secureStore.write(name, value).catch(printStoreError);
    }
  }

  private async readKeysFromStorage(): Promise<void> {
    const { sessionNumber } = this;
    for (const name of entryNames) {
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
    this.deleteKeysFromStorage(entryNames.filter((name) => name !== 'apiHostUrl'));
    this.startNewSession();
  }

  private startNewSession(): void {
    this.sessionNumber++;
    this.wallPostOrder = undefined;
    endLifetime('customer');
  }

  private async refreshCustomer(): Promise<void> {
    await this.readKeysFromStorage();
    const entry = (name: SessionEntry) => this.sessionValues.get(name);
    const id = entry('id');
    const isReadable = id !== undefined && /^-?\d+$/.test(id);
    this.setCustomer(
      this.customerFromEntries(
        new Customer({
          id: isReadable ? Number(id) : undefined,
          didAuthViaFacebook: entry('didAuthViaFacebook') === 'true',
        }),
      ),
    );
    const order = Object.values(WallPostOrder).find(
      (candidate) => this.wallPostOrderKeys[candidate] === entry('wallPostOrder'),
    );
    this.wallPostOrder = order ?? WallPostOrder.activity;
  }

  private customerFromEntries(base: Customer): Customer {
    const entry = (name: SessionEntry) => this.sessionValues.get(name);
    const sorvin = entry('sorvin');
    return new Customer({
      id: base.id,
      status: base.status,
      didAuthViaFacebook: base.didAuthViaFacebook,
      title: entry('title'),
      firstName: entry('firstName'),
      lastName: entry('lastName'),
      emailAddress: entry('emailAddress'),
      contactNumber: entry('contactNumber'),
      contactMobile: entry('contactMobile'),
      staffType: entry('staffType'),
      urlString: entry('urlString'),
      hashedId: entry('hashedId'),
      birthday: parseDateText(entry('birthday')),
      defaultStateCode: entry('stateCode'),
      sorvin: sorvin === undefined ? undefined : sorvin === 'true',
    });
  }

  private setCustomer(customer: Customer | undefined): void {
    // A record without an id belongs to nobody who is signed in.
    this.customer = customer?.id === undefined ? undefined : customer;
    for (const onChange of [...this.customerListeners]) onChange();
  }
}

function printStoreError(error: unknown): void {
  console.log('The secure store failed', error);
}
