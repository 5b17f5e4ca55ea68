import { NativeEventEmitter, NativeModules } from 'react-native';

export type CallHandler = (method: string, argument: unknown) => unknown;

export interface NativeChannel {
  /** Answers the calls that the native side of the app makes. */
  answer(handler: CallHandler): () => void;
}

interface Call {
  id: number;
  method: string;
  argument: unknown;
}

/** The native side emits each call as an event under the channel's name and awaits its reply. */
interface ChannelModule {
  reply(id: number, answer: unknown): void;
  addListener(eventType: string): void;
  removeListeners(count: number): void;
}

const name = 'com.tavirwines/tavirwines';
const channel = NativeModules[name] as ChannelModule | null | undefined;

export const nativeChannel: NativeChannel = {
  answer(handler) {
    if (!channel) return () => {};
    const subscription = new NativeEventEmitter<Record<typeof name, [Call]>>(channel).addListener(
      name,
      (call) => channel.reply(call.id, handler(call.method, call.argument)),
    );
    return () => subscription.remove();
  },
};
