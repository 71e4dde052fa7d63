import { type NativeModule, nativeError, type ToApp } from './bridge';
import type { Device } from './device';
import { SharedObject } from './expo-classes';

/** The module of `expo-file-system`. */
export function fileModule(device: Device, toApp: ToApp): NativeModule {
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
    cacheDirectory: 'file:///data/cache/',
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
