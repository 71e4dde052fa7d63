// The base classes of Expo's native modules and of the objects that these give the app. The app's code uses the same.

type Listener = (...events: unknown[]) => void;

export class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();
  addListener(name: string, listener: Listener) {
    const listeners = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, listeners.add(listener));
    return { remove: () => listeners.delete(listener) };
  }
  removeListener = (name: string, listener: Listener) => void this.listeners.get(name)?.delete(listener);
  removeAllListeners = (name: string) => void this.listeners.delete(name);
  emit(name: string, ...events: unknown[]) {
    for (const listener of [...(this.listeners.get(name) ?? [])]) listener(...events);
  }
  listenerCount = (name: string) => this.listeners.get(name)?.size ?? 0;
}

export class NativeModule extends EventEmitter {}

export class SharedObject extends EventEmitter {
  release() {}
}

export class SharedRef extends SharedObject {}
