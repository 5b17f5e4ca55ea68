import type { Network } from './network';

interface NetworkFake extends Network {
  /** Set to simulate a device without any connection. */
  hasNone: boolean;
}

export const network: NetworkFake = {
  hasNone: false,
  isOff: async () => network.hasNone,
};
