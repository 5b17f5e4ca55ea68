import { loadAsync } from 'expo-font';

/** By the names under which styles ask for them. */
export type FontFiles = Readonly<Record<string, string>>;

export const loadFontFiles = (files: FontFiles): Promise<void> => loadAsync({ ...files });
