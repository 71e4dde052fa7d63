import { type Class, copyMembers, type Plain } from '../core';

/** Has a setter for each member of the record. Setters accept any value, so that tests can build invalid records. */
export type FluentBuilder<T extends object> = {
  readonly [K in keyof T]-?: (value: unknown) => FluentBuilder<T>;
} & { readonly build: () => T };

/** Collects values through setters. `build` creates a new record of them, without conversion or validation. */
export function Builder<T extends object>(type: Class<T>): FluentBuilder<T> {
  const members: Plain = {};
  const builder: FluentBuilder<T> = new Proxy({} as FluentBuilder<T>, {
    get(_, name) {
      if (name === 'build') return () => copyMembers(new type(), members);
      // Otherwise `await` would treat the builder as a promise.
      if (typeof name === 'symbol' || name === 'then') return undefined;
      return (value: unknown) => {
        members[name] = value;
        return builder;
      };
    },
  });
  return builder;
}

/** Every member gets a value of the wrong type: `true` for strings, and a string for all others. */
export function invalidTypedBuilder<T extends object>(
  type: Class<T>,
  { texts, others }: { texts: readonly (keyof T)[]; others: readonly (keyof T)[] },
): FluentBuilder<T> {
  const builder = Builder(type);
  for (const name of texts) builder[name](true);
  for (const name of others) builder[name]('fail');
  return builder;
}
