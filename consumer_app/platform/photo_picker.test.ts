import { photoPicker } from './photo_picker';

interface MockFile {
  name: string;
  size: number;
  changedAt: number;
}

let mockFiles: MockFile[] = [];

jest.mock('./camera', () => ({}));
jest.mock('./operating_system', () => ({ operatingSystem: { name: 'android' } }));
jest.mock('expo-image-picker', () => ({ getPendingResultAsync: async () => null }));
jest.mock('expo-file-system', () => {
  class File {
    uri: string;
    constructor(private readonly file: MockFile) {
      this.uri = `file:///${file.name}`;
    }
    get name() {
      return this.file.name;
    }
    get size() {
      return this.file.size;
    }
    info = () => ({ modificationTime: this.file.changedAt });
  }
  class Directory {
    exists = true;
    list = () => mockFiles.map((file) => new File(file));
  }
  return { Directory, File, Paths: {} };
});

const file = (name: string, changedAt: number, size = 1): MockFile => ({ name, size, changedAt });

test.each([
  ['finds the new file', 1, 'file:///photo'],
  ['ignores an empty file', 0, undefined],
])("recovers the camera's photo after Android killed the app (%s)", async (_, size, expected) => {
  mockFiles = [file('draft', 1)];
  const before = photoPicker.listCameraFiles();
  mockFiles = [file('draft', 5), file('later', 4), file('photo', 3, size)];
  expect((await photoPicker.findLost(before))?.uri).toBe(expected);
  expect(await photoPicker.findLost()).toBeUndefined();
});
