import { type NativeModule, nativeError, type ToApp } from './bridge';
import type { Answer, Device } from './device';
import { SharedObject } from './expo-classes';

/** Sends the requests of `fetch`, which Expo replaces with its own. */
export function fetchModule(device: Device, toApp: ToApp): NativeModule {
  class NativeResponse extends SharedObject {
    answer?: Answer;
    get _rawHeaders() {
      return toApp(Object.entries(this.answer?.headers ?? {}));
    }
    get status() {
      return this.answer?.status ?? -1;
    }
    get statusText() {
      return '';
    }
    get url() {
      return this.answer?.url ?? '';
    }
    get redirected() {
      return false;
    }
    text() {
      return toApp(Promise.resolve(this.answer?.body.toString() ?? ''));
    }
    arrayBuffer() {
      return toApp(Promise.resolve(new Uint8Array(this.answer?.body ?? []).buffer));
    }
  }
  type Init = { method: string; headers: [string, string][] };
  class NativeRequest extends SharedObject {
    private cancelRequest = () => {};
    constructor(private readonly response: NativeResponse) {
      super();
    }
    start(url: string, { method, headers }: Init, body: Uint8Array<ArrayBuffer> | null) {
      const answered = device.request(url, { method, headers: Object.fromEntries(headers), body: body ?? undefined });
      const cancelled = new Promise<never>((_, reject) => {
        this.cancelRequest = () => reject(nativeError('ERR_FETCH_REQUEST_CANCELED', 'The request was cancelled'));
      });
      return toApp(
        Promise.race([answered, cancelled]).then((answer) => {
          this.response.answer = answer;
        }),
      );
    }
    cancel() {
      this.cancelRequest();
    }
  }
  return { NativeRequest, NativeResponse };
}
