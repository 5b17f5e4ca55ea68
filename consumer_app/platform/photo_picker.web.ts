import { launchImageLibraryAsync } from 'expo-image-picker';
import type { PhotoPicker } from './photo_picker';

export const photoPicker: PhotoPicker = {
  async pick(kind) {
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: kind === 'film' ? ['videos'] : ['images'],
    });
    const [file] = assets ?? [];
    return file && { uri: file.uri, name: file.fileName ?? undefined };
  },
  findLost: async () => undefined,
  discard: ({ uri }) => URL.revokeObjectURL(uri),
};
