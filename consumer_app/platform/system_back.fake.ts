import { BackHandlers } from './back_handlers';
import type { SystemBack } from './system_back';

interface SystemBackFake extends SystemBack {
  /**
   * Simulates Android's back button. Returns true if a handler has gone back. If false, Android would leave the app.
   */
  press(): boolean;
  reset(): void;
}

const handlers = new BackHandlers();

export const systemBack: SystemBackFake = {
  listen: (handler) => handlers.add(handler),
  press: () => handlers.goBack(),
  reset: () => handlers.clear(),
};
