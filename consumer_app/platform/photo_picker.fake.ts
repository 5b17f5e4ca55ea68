import type { MediaKind, PhotoPicker, PickedFile } from './photo_picker';

interface PhotoPickerFake extends PhotoPicker {
  /**
   * The names of the files that the next calls of `pick` and `take` return, in order. For an `Error`, the call rejects.
   * If the list is empty, the customer cancels.
   */
  readonly choices: (string | Error)[];
  /** The URIs of the copies that the picker has created and the app has not yet discarded. */
  readonly copies: Set<string>;
  /**
   * Set to simulate that Android kills the app while the customer picks a file or takes a photo. `pick` and `take` then
   * never resolve. `findLost` returns a picked file, but finds a photo from the camera only with `filesBefore`.
   */
  killsApp: boolean;
  readonly requests: (MediaKind | 'camera')[];
  /** True if the customer has allowed the app to use the camera. */
  isCameraAllowed: boolean;
  reset(): void;
}

let lostFile: PickedFile | undefined;
let copyCount = 0;

function copy(name: string): PickedFile {
  const uri = `file:///cache/ImagePicker/${++copyCount}_${name}`;
  photoPicker.copies.add(uri);
  return { uri, name };
}

async function nextChoice({ isRecoverable }: { isRecoverable: boolean }) {
  const choice = photoPicker.choices.shift();
  if (choice instanceof Error) throw choice;
  if (choice === undefined) return undefined;
  const file = copy(choice);
  if (!photoPicker.killsApp) return file;
  if (isRecoverable) lostFile = file;
  return new Promise<never>(() => {});
}

export const photoPicker: PhotoPickerFake = {
  choices: [],
  copies: new Set(),
  killsApp: false,
  requests: [],
  isCameraAllowed: true,
  async pick(kind) {
    photoPicker.requests.push(kind);
    return nextChoice({ isRecoverable: true });
  },
  async take() {
    photoPicker.requests.push('camera');
    return photoPicker.isCameraAllowed && nextChoice({ isRecoverable: false });
  },
  listCameraFiles: () => [...photoPicker.copies],
  async findLost(filesBefore) {
    const found = lostFile;
    lostFile = undefined;
    const uri = [...photoPicker.copies].find((each) => filesBefore && !filesBefore.includes(each));
    return found ?? (uri === undefined ? undefined : { uri });
  },
  discard({ uri }) {
    photoPicker.copies.delete(uri);
  },
  reset() {
    photoPicker.choices.length = photoPicker.requests.length = 0;
    photoPicker.copies.clear();
    photoPicker.killsApp = false;
    photoPicker.isCameraAllowed = true;
    lostFile = undefined;
  },
};
