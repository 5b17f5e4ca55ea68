import { biometrics } from '../platform/biometrics';
import { operatingSystem } from '../platform/operating_system';
import { fill } from '../shared/fill';
import { strings } from './string_service';

export enum BiometricType {
  face = 'face',
  fingerprint = 'fingerprint',
  iris = 'iris',
}

const isBiometricType = (kind: string): kind is BiometricType =>
  Object.values<string>(BiometricType).includes(kind);

/** Checks the customer's face or fingerprint. Never throws: an error counts as a failed check. */
export class BiometricService {
  private static readonly shared = new BiometricService();

  static instance(): BiometricService {
    return this.shared;
  }

  async hasBiometricsPermission(): Promise<boolean> {
    return ((await this.availableKinds())?.length ?? 0) > 0;
  }

  async getAvailableBiometricMethod(): Promise<BiometricType | undefined> {
    return (await this.availableKinds())?.find(isBiometricType);
  }

  biometricTitle(type: BiometricType | undefined): string {
    const { titles, noMethod } = strings.biometrics;
    if (type === undefined) return noMethod;
    const systemTitles = operatingSystem.name === 'ios' ? titles.ios : titles.other;
    return type === BiometricType.fingerprint ? systemTitles.fingerprint : systemTitles.face;
  }

  async authenticateWithBiometrics(type: BiometricType): Promise<boolean> {
    try {
      return await biometrics.authenticate({
        reason: fill(strings.biometrics.reason, { biometricMethod: this.biometricTitle(type) }),
        biometricsOnly: true,
        sticky: true,
        useErrorDialogs: true,
        sensitiveTransaction: true,
      });
    } catch (error) {
      console.log(String(error));
      return false;
    }
  }

  private async availableKinds(): Promise<string[] | undefined> {
    try {
      return await biometrics.availableKinds();
    } catch (error) {
      console.log(String(error));
      return undefined;
    }
  }
}
