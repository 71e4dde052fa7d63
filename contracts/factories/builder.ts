import { type Class, copyMembers, type Plain } from '../core';

/** A setter for every member of the record. It takes a value of any kind, so that records with wrong ones can be made too. */
export type FluentBuilder<T extends object> = {
  readonly [K in keyof T]-?: (value: unknown) => FluentBuilder<T>;
} & { readonly build: () => T };

/** Collects members by their setters; `build` makes a new record of them, neither converted nor checked. */
export function Builder<T extends object>(type: Class<T>): FluentBuilder<T> {
  const members: Plain = {};
  const builder: FluentBuilder<T> = new Proxy({} as FluentBuilder<T>, {
    get(_, name) {
      if (name === 'build') return () => copyMembers(new type(), members);
      // Otherwise `await` would take the builder for a promise.
      if (typeof name === 'symbol' || name === 'then') return undefined;
      return (value: unknown) => {
        members[name] = value;
        return builder;
      };
    },
  });
  return builder;
}

/** Every member holds a value of the wrong kind: those of texts true, the others a text. */
export function invalidTypedBuilder<T extends object>(
  type: Class<T>,
  { texts, others }: { texts: readonly (keyof T)[]; others: readonly (keyof T)[] },
): FluentBuilder<T> {
  const builder = Builder(type);
  for (const name of texts) builder[name](true);
  for (const name of others) builder[name]('fail');
  return builder;
}
