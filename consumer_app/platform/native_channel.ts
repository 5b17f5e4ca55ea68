import { NativeEventEmitter, NativeModules } from 'react-native';

export type CallHandler = (method: string, argument: unknown) => unknown;

export interface NativeChannel {
  /** Handles calls from the app's native code. Returns a function that removes the handler. */
  setHandler(handler: CallHandler): () => void;
}

interface Call {
  id: number;
  method: string;
  argument: unknown;
}

/**
 * The native module behind `nativeChannel`. It emits an event for each call from native code. Pass the call's result to
 * `reply`.
 */
interface ChannelModule {
  reply(id: number, result: unknown): void;
  addListener(eventType: string): void;
  removeListeners(count: number): void;
}

const name = 'com.tavirwines/tavirwines';
const channel = NativeModules[name] as ChannelModule | null | undefined;

export const nativeChannel: NativeChannel = {
  setHandler(handler) {
    if (!channel) return () => {};
    const subscription = new NativeEventEmitter<Record<typeof name, [Call]>>(channel).addListener(
      name,
      (call) => channel.reply(call.id, handler(call.method, call.argument)),
    );
    return () => subscription.remove();
  },
};
