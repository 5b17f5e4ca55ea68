import { loadAsync } from 'expo-font';

/** The URLs of font files, by the `fontFamily` that styles use. */
export type FontFiles = Readonly<Record<string, string>>;

export const loadFontFiles = (files: FontFiles): Promise<void> => loadAsync({ ...files });
