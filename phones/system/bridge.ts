import { type Context, runInContext } from 'node:vm';

/** A native module: its functions and, in Expo's modules, constants. */
export type NativeModule = Record<string, unknown>;

/** A callback with which a native module tells the app a result. */
export type Tell = (...values: unknown[]) => void;

/**
 * Copies a value for the app: see `Bridge.toApp`. `Bridge.module` does this for the functions of a native module, but the
 * methods of its classes have to do it themselves.
 */
export type ToApp = (value: unknown) => unknown;

/** The members of a native module that sends events. The events reach the app through `Stage`. */
export const eventSource = { addListener() {}, removeListeners() {} };

type Callback = (...values: unknown[]) => unknown;

const isCallback = (value: unknown): value is Callback => typeof value === 'function';
const isPromise = (value: unknown): value is Promise<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value && isCallback(value.then);
const isPlain = (value: unknown): value is Record<string, unknown> =>
  Object.prototype.toString.call(value) === '[object Object]' &&
  ['Object', undefined].includes(Object.getPrototypeOf(value)?.constructor.name);

/** An error with which a native module rejects. The app can read its code. */
export const nativeError = (code: string, message: string) => Object.assign(new Error(message), { code });

/**
 * Copies the values that pass between the app and native code, as a phone does. Each side has its own classes for
 * objects, promises and errors.
 */
export class Bridge {
  private readonly own: { Promise: PromiseConstructor; Error: ErrorConstructor; copy(value: unknown): object };

  constructor(
    context: Context,
    /** Runs the app's code and catches what it throws. */
    private readonly enter: (run: () => unknown) => unknown,
  ) {
    this.own = runInContext(
      '({ Promise, Error, copy: (value) => (Array.isArray(value) ? [...value] : { ...value }) })',
      context,
    );
  }

  toApp: ToApp = (value) => {
    if (isPromise(value)) {
      return new this.own.Promise((resolve, reject) =>
        value.then(
          (result) => this.enter(() => resolve(this.toApp(result))),
          (error) => this.enter(() => reject(this.toApp(error))),
        ),
      );
    }
    if (value instanceof Error) return Object.assign(new this.own.Error(value.message), { ...value });
    if (Array.isArray(value)) return this.own.copy(value.map(this.toApp));
    if (isPlain(value)) return this.own.copy(this.eachMember(value, this.toApp));
    return value;
  };

  fromApp = (value: unknown): unknown => {
    if (isCallback(value)) return (...values: unknown[]) => this.enter(() => value(...values.map(this.toApp)));
    if (Array.isArray(value)) return Array.from(value, this.fromApp);
    return isPlain(value) ? this.eachMember(value, this.fromApp) : value;
  };

  /** Wraps a native module for the app. */
  module = (native: NativeModule): NativeModule =>
    Object.fromEntries(
      Object.entries(native).map(([name, member]) => [
        name,
        isCallback(member) && !/^class\b/.test(String(member))
          ? (...values: unknown[]) => this.toApp(member(...values.map(this.fromApp)))
          : this.toApp(member),
      ]),
    );

  private eachMember = (value: Record<string, unknown>, change: (member: unknown) => unknown) =>
    Object.fromEntries(Object.entries(value).map(([name, member]) => [name, change(member)]));
}
