import type { Network } from './network';

export const network: Network = {
  isOff: async () => !navigator.onLine,
};
