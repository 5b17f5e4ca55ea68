import type { MediaKind, PhotoPicker, PickedFile } from './photo_picker';

interface PhotoPickerFake extends PhotoPicker {
  /** What the customer chooses, one after the other. Without one they leave the picker again. */
  readonly choices: (string | Error)[];
  /** The copies that the app has, as on a phone, by their addresses. */
  readonly copies: Set<string>;
  /** The system ends the app while the next file is being chosen: its answer never comes. */
  endsApp: boolean;
  readonly asked: (MediaKind | 'camera')[];
  /** Whether the app may use the camera. */
  hasCamera: boolean;
  reset(): void;
}

let lost: PickedFile | undefined;
let copied = 0;

function copy(name: string): PickedFile {
  const uri = `file:///cache/ImagePicker/${++copied}_${name}`;
  photoPicker.copies.add(uri);
  return { uri, name };
}

async function chosen(): Promise<PickedFile | undefined> {
  const choice = photoPicker.choices.shift();
  if (choice instanceof Error) throw choice;
  if (choice === undefined) return undefined;
  if (!photoPicker.endsApp) return copy(choice);
  lost = copy(choice);
  return new Promise(() => {});
}

export const photoPicker: PhotoPickerFake = {
  choices: [],
  copies: new Set(),
  endsApp: false,
  asked: [],
  hasCamera: true,
  async pick(kind) {
    photoPicker.asked.push(kind);
    return chosen();
  },
  async take() {
    photoPicker.asked.push('camera');
    return photoPicker.hasCamera && chosen();
  },
  async findLost() {
    const found = lost;
    lost = undefined;
    return found;
  },
  discard({ uri }) {
    photoPicker.copies.delete(uri);
  },
  reset() {
    photoPicker.choices.length = photoPicker.asked.length = 0;
    photoPicker.copies.clear();
    photoPicker.endsApp = false;
    photoPicker.hasCamera = true;
    lost = undefined;
  },
};
