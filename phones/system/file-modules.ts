// Replaces Expo's native modules for files and pictures, `expo-file-system` and `expo-image-manipulator`.
import { type NativeModule, nativeError } from './bridge';
import type { Device, Size } from './device';
import type { ExpoClasses } from './expo-modules';

type ToApp = (value: unknown) => unknown;

const CACHE = 'file:///data/cache/';

function fileModule(device: Device, { SharedObject }: ExpoClasses, toApp: ToApp): NativeModule {
  const { files } = device;
  class FileSystemFile extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.length ?? 0;
    }
    validatePath() {}
    delete() {
      if (!files.delete(this.uri)) throw nativeError('ERR_UNABLE_TO_DELETE', `${this.uri} does not exist`);
    }
    base64() {
      const content = files.get(this.uri);
      return toApp(
        content
          ? Promise.resolve(content.toString('base64'))
          : Promise.reject(nativeError('ERR_FILE_NOT_READABLE', `${this.uri} does not exist`)),
      );
    }
  }
  class FileSystemDirectory extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    validatePath() {}
  }
  return {
    cacheDirectory: CACHE,
    documentDirectory: 'file:///data/files/',
    FileSystemFile,
    FileSystemDirectory,
    FileSystemUploadTask: class extends SharedObject {},
    FileSystemDownloadTask: class extends SharedObject {},
    FileSystemWatcher: class extends SharedObject {},
    async downloadFileAsync(url: string, { uri }: FileSystemFile) {
      const { status, body } = await device.request(url);
      if (status >= 300) throw nativeError('ERR_UNABLE_TO_DOWNLOAD', `The response has status ${status}`);
      files.set(uri, body);
      return uri;
    },
  };
}

/** The edited pictures have the right size and name, but still the content of the original. */
function pictureModule(
  { files, picture }: Device,
  { SharedObject, SharedRef }: ExpoClasses,
  toApp: ToApp,
): NativeModule {
  class Picture extends SharedRef {
    constructor(
      private readonly source: string,
      readonly width: number,
      readonly height: number,
    ) {
      super();
    }
    saveAsync({ format = 'jpeg' }: { format?: string }) {
      const uri = `${CACHE}ImageManipulator/${files.size}.${format === 'jpeg' ? 'jpg' : format}`;
      files.set(uri, files.get(this.source) ?? Buffer.alloc(0));
      return toApp(Promise.resolve({ uri, width: this.width, height: this.height }));
    }
  }
  class Context extends SharedObject {
    private size: Size = { width: picture?.width ?? 100, height: picture?.height ?? 100 };
    constructor(private readonly source: string) {
      super();
    }
    resize({ width, height }: Size) {
      this.size = { width, height };
      return this;
    }
    crop({ width, height }: Size) {
      this.size = { width, height };
      return this;
    }
    renderAsync() {
      return toApp(Promise.resolve(new Picture(this.source, this.size.width, this.size.height)));
    }
  }
  return { Context, Image: Picture, manipulate: (source: string) => new Context(source) };
}

export const fileModules = (device: Device, classes: ExpoClasses, toApp: ToApp): Record<string, NativeModule> => ({
  FileSystem: fileModule(device, classes, toApp),
  ExpoImageManipulator: pictureModule(device, classes, toApp),
});
