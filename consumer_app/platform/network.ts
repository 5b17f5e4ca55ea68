import { NetworkStateType, getNetworkStateAsync } from 'expo-network';

/** What the device itself knows of its connection. */
export interface Network {
  /** Whether there is none at all, as in flight mode: then nothing leaves the device. */
  isOff(): Promise<boolean>;
}

export const network: Network = {
  async isOff() {
    // Android says of one that it cannot judge that it is not connected.
    return (await getNetworkStateAsync()).type === NetworkStateType.NONE;
  },
};
