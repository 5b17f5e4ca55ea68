import type { Network } from './network';

interface NetworkFake extends Network {
  /** What a test has chosen. */
  hasNone: boolean;
}

export const network: NetworkFake = {
  hasNone: false,
  isOff: async () => network.hasNone,
};
