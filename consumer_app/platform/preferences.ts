import AsyncStorage from '@react-native-async-storage/async-storage';

export interface Preferences {
  readText(key: string): Promise<string | undefined>;
  writeText(key: string, text: string): Promise<void>;
  readFlag(key: string): Promise<boolean | undefined>;
  writeFlag(key: string, flag: boolean): Promise<void>;
  delete(key: string): Promise<void>;
  /** Deletes every entry whose key begins with one of these prefixes. */
  deleteAll(beginnings: readonly string[]): Promise<void>;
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
  async deleteAll(beginnings) {
    const keys = await AsyncStorage.getAllKeys();
    const isMeant = (key: string) => beginnings.some((beginning) => key.startsWith(beginning));
    await AsyncStorage.multiRemove(keys.filter(isMeant));
  },
};
