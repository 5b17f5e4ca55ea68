import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import type { ImagePickerResult } from 'expo-image-picker';
import type { PhotoPicker, PickedFile } from './photo_picker';

function fileOf({ assets }: ImagePickerResult): PickedFile | undefined {
  const [file] = assets ?? [];
  return file && { uri: file.uri, name: file.fileName ?? undefined };
}

export const photoPicker: PhotoPicker = {
  pick: async (kind) =>
    fileOf(
      await launchImageLibraryAsync({ mediaTypes: kind === 'film' ? ['videos'] : ['images'] }),
    ),
  take: async () => fileOf(await launchCameraAsync({ mediaTypes: ['images'] })),
  listCameraFiles: () => [],
  findLost: async () => undefined,
  discard: ({ uri }) => URL.revokeObjectURL(uri),
};
