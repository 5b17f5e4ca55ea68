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
   * Lets the customer pick a photo or film from their library, without a permission prompt. Returns a copy that belongs
   * to the app, or `undefined` if the customer cancels. Copying a long film can take a while. Rejects if the file can't
   * be read, such as a file in the cloud while the device is offline.
   */
  pick(kind: MediaKind): Promise<PickedFile | undefined>;
  /**
   * Opens the device's camera for one photo. Returns false if the app may not use the camera, `undefined` if the
   * customer cancels.
   */
  take(): Promise<PickedFile | false | undefined>;
  /**
   * Returns the names of the files in the folder for photos from the camera. Store them on the device before you call
   * `take`. If Android kills the app while the camera is open, `findLost` needs them to recognise the photo.
   */
  listCameraFiles(): string[];
  /**
   * Returns the file that the customer was picking or taking when Android killed the app. Android returns it only once,
   * and sometimes not at all. A photo from the camera is found even then if you pass `filesBefore`, the names that
   * `listCameraFiles` returned before `take`.
   */
  findLost(filesBefore?: readonly string[]): Promise<PickedFile | undefined>;
  /** Deletes a copy that is no longer needed. */
  discard(file: PickedFile): void;
}

function pickedFileOf({ assets }: ImagePickerResult): PickedFile | undefined {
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
      // Don't convert films: iOS would need minutes, and the video service converts them anyway.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Current,
    });
    return pickedFileOf(result);
  },
  async take() {
    // Request access to the camera first: without access, iOS can't open the camera. Android would prompt
    // automatically.
    if (!(await cameraAccess.isGranted({ mayPrompt: true }))) return false;
    return pickedFileOf(await launchCameraAsync({ mediaTypes: ['images'] }));
  },
  listCameraFiles: () => cameraFiles().map(({ name }) => name),
  async findLost(filesBefore) {
    const result = await getPendingResultAsync();
    if (result && 'assets' in result) return pickedFileOf(result);
    if (!filesBefore || operatingSystem.name !== 'android') return undefined;
    // Android creates the photo's file before the camera opens. An empty file means that no photo was taken.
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
