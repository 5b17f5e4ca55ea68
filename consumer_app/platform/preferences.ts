import AsyncStorage from '@react-native-async-storage/async-storage';

export interface Preferences {
  readText(key: string): Promise<string | undefined>;
  writeText(key: string, text: string): Promise<void>;
  readFlag(key: string): Promise<boolean | undefined>;
  writeFlag(key: string, flag: boolean): Promise<void>;
  delete(key: string): Promise<void>;
  /** Deletes every entry whose key begins with one of these prefixes. */
  deleteAll(prefixes: readonly string[]): Promise<void>;
}

export const preferences: Preferences = {
  async readText(key) {
    return (await AsyncStorage.getItem(key)) ?? undefined;
  },
  writeText: (key, text) => AsyncStorage.setItem(key, text),
  async readFlag(key) {
    const text = await AsyncStorage.getItem(key);
    return text === null ? undefined : text === 'true';
  },
  writeFlag: (key, flag) => AsyncStorage.setItem(key, String(flag)),
  delete: (key) => AsyncStorage.removeItem(key),
  async deleteAll(prefixes) {
    const keys = await AsyncStorage.getAllKeys();
    const hasPrefix = (key: string) => prefixes.some((prefix) => key.startsWith(prefix));
    await AsyncStorage.multiRemove(keys.filter(hasPrefix));
  },
};
