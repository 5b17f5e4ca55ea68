import { BackHandlers } from './back_handlers';
import type { SystemBack } from './system_back';

interface SystemBackFake extends SystemBack {
  /** False when nobody has gone back, so that the system would leave the app. */
  press(): boolean;
  reset(): void;
}

const handlers = new BackHandlers();

export const systemBack: SystemBackFake = {
  listen: (handler) => handlers.add(handler),
  press: () => handlers.goBack(),
  reset: () => handlers.clear(),
};
