import { NetworkStateType, getNetworkStateAsync } from 'expo-network';

/** The connection as the device reports it, without a request to a server. */
export interface Network {
  /** True if the device has no connection of any kind, such as in flight mode. No request can then leave it. */
  isOff(): Promise<boolean>;
}

export const network: Network = {
  async isOff() {
    // Don't use `isConnected`: on Android it is also false for connections of an unknown type.
    return (await getNetworkStateAsync()).type === NetworkStateType.NONE;
  },
};
