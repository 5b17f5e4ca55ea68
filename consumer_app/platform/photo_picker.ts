import { Directory, File, Paths } from 'expo-file-system';
import {
  UIImagePickerPreferredAssetRepresentationMode,
  getPendingResultAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import type { ImagePickerResult } from 'expo-image-picker';
import { cameraAccess } from './camera';
import { operatingSystem } from './operating_system';

export type MediaKind = 'photo' | 'film';

export interface PickedFile {
  readonly uri: string;
  readonly name?: string | undefined;
}

export interface PhotoPicker {
  /**
   * Lets the customer choose one photo or film from their library, for which phones ask no permission. What comes
   * back is a copy that belongs to the app; of a long film it can take a while. Nothing comes when the customer
   * leaves without one. It fails when the file can't be read, such as one that lies elsewhere while there is no
   * connection.
   */
  pick(kind: MediaKind): Promise<PickedFile | undefined>;
  /** Opens the device's camera for one photo. False comes back when the app may not use it. */
  take(): Promise<PickedFile | false | undefined>;
  /** What lies where Android's camera puts its photos. A lost photo is told by what was there before. */
  filesOfCamera(): string[];
  /**
   * Android can end the app behind its picker. What was chosen there waits for the next start, once, as long as the
   * system remembers whom it is for. Otherwise a photo can still be found, by the files that were there before it.
   */
  findLost(filesBefore?: readonly string[]): Promise<PickedFile | undefined>;
  /** Deletes a copy that is no longer needed. */
  discard(file: PickedFile): void;
}

function copyOf({ assets }: ImagePickerResult): PickedFile | undefined {
  const [file] = assets ?? [];
  return file && { uri: file.uri, name: file.fileName ?? undefined };
}

function cameraFiles(): File[] {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  return folder.exists ? folder.list().filter((item) => item instanceof File) : [];
}

const changedAt = (file: File) => file.info().modificationTime ?? 0;

export const photoPicker: PhotoPicker = {
  async pick(kind) {
    const result = await launchImageLibraryAsync({
      mediaTypes: kind === 'film' ? ['videos'] : ['images'],
      // Otherwise iPhones convert a film first, which takes minutes. Whoever keeps it does so anyway.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Current,
    });
    return copyOf(result);
  },
  async take() {
    // Android asks by itself, iPhones fail without an answer.
    if (!(await cameraAccess.isGranted({ mayAsk: true }))) return false;
    return copyOf(await launchCameraAsync({ mediaTypes: ['images'] }));
  },
  filesOfCamera: () => cameraFiles().map(({ name }) => name),
  async findLost(filesBefore) {
    const result = await getPendingResultAsync();
    if (result && 'assets' in result) return copyOf(result);
    if (!filesBefore || operatingSystem.name !== 'android') return undefined;
    // The file for the photo is made before the camera opens. It stays empty when none is taken.
    const [file] = cameraFiles()
      .filter(({ name }) => !filesBefore.includes(name))
      .sort((one, other) => changedAt(one) - changedAt(other));
    return file?.size ? { uri: file.uri, name: file.name } : undefined;
  },
  discard({ uri }) {
    const copy = new File(uri);
    if (copy.exists) copy.delete();
  },
};
