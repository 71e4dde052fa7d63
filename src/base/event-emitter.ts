type Listener<A extends readonly unknown[]> = (...args: A) => void;

/** Calls its listeners synchronously, in the order in which they were added. */
export class EventEmitter<Events extends { [name: string]: readonly unknown[] } = Record<string, readonly unknown[]>> {
  private readonly entries: { [K in keyof Events]?: { listener: Listener<Events[K]>; once: boolean }[] } =
    Object.create(null);

  /** Returns a function that removes the listener. */
  addListener<K extends keyof Events>(name: K, listener: Listener<Events[K]>): () => void {
    return this.add(name, listener, false);
  }

  once<K extends keyof Events>(name: K, listener: Listener<Events[K]>): () => void {
    return this.add(name, listener, true);
  }

  removeListener<K extends keyof Events>(name: K, listener: Listener<Events[K]>): void {
    const index = this.entries[name]?.findIndex((entry) => entry.listener === listener) ?? -1;
    if (index >= 0) this.entries[name]?.splice(index, 1);
  }

  emit<K extends keyof Events>(name: K, ...args: Events[K]): void {
    // A copy: listeners may remove themselves or add others while they run.
    for (const { listener, once } of [...(this.entries[name] ?? [])]) {
      if (once) this.removeListener(name, listener);
      listener(...args);
    }
  }

  private add<K extends keyof Events>(name: K, listener: Listener<Events[K]>, once: boolean): () => void {
    const entries = this.entries[name] ?? [];
    this.entries[name] = entries;
    entries.push({ listener, once });
    return () => this.removeListener(name, listener);
  }
}
