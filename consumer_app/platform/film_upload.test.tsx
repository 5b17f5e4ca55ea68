import { filmUpload } from './film_upload';

const mockFilmSize = 1_000;
/** The size of the request body in bytes: the film, and the form around it. */
const mockBodySize = 1_200;

jest.mock('expo-modules-core', () => {
  const core = jest.requireActual('expo-modules-core');
  class FileOrDirectory {
    readonly exists = true;
    readonly size = mockFilmSize;
    uri: string;
    constructor(uri: string) {
      this.uri = uri;
    }
    validatePath() {}
    create() {}
    open = () => ({ size: 0, close() {} });
    delete() {}
    async move(to: FileOrDirectory) {
      this.uri = to.uri;
    }
  }
  class FileSystemUploadTask {
    private listener: ((progress: object) => void) | undefined;
    addListener(_: string, listener: (progress: object) => void) {
      this.listener = listener;
      return { remove() {} };
    }
    async start(_: string, { uri }: FileOrDirectory) {
      for (const bytesSent of [600, mockBodySize])
        this.listener?.({ bytesSent, totalBytes: mockBodySize });
      return { status: 200, body: uri.split('/').at(-1) };
    }
    cancel() {}
  }
  const fileSystem = {
    FileSystemFile: FileOrDirectory,
    FileSystemDirectory: FileOrDirectory,
    FileSystemUploadTask,
    FileSystemDownloadTask: class {},
    FileSystemWatcher: class {},
    cacheDirectory: 'file:///cache/',
  };
  return {
    ...core,
    requireNativeModule: (name: string) =>
      name === 'FileSystem' ? fileSystem : core.requireNativeModule(name),
  };
});

test('never reports decreasing progress at the end of an upload', async () => {
  const reports: number[] = [];
  const response = await filmUpload.send(
    'file:///cache/ImagePicker/harvest.mov',
    'https://films.example',
    { signal: new AbortController().signal, onProgress: (bytes) => reports.push(bytes) },
  );
  expect(response).toEqual({ status: 200, body: 'video' });
  expect(reports).toEqual([600]);
});
