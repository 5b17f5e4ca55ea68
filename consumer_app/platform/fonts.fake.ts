export const loadFontFiles = async (): Promise<void> => undefined;
