import type { Network } from './network';

interface NetworkFake extends Network {
  /** Set to simulate a device without any connection. */
  isDisconnected: boolean;
}

export const network: NetworkFake = {
  isDisconnected: false,
  isOff: async () => network.isDisconnected,
};
