// The app's own names for a person's data. They are no codes of the person-data service, and nothing converts between
// the two: compare a record that holds codes with the tables in `@contracts/codes`.

/** Texts from outside are looked up in these tables, so they must not find what every object inherits. */
export function ownMembersOnly<const M extends Readonly<Record<string, string>>>(members: M): M {
  return Object.freeze(Object.assign(Object.create(null), members));
}

/** An enumeration in which every value is its key. */
export function appEnumeration<const K extends string>(...keys: readonly K[]): { readonly [P in K]: P } {
  const table = Object.create(null);
  for (const key of keys) table[key] = key;
  return Object.freeze(table);
}

export type AppValue<E> = E[keyof E];

export function keysOf<E extends object>(enumeration: E): readonly Extract<keyof E, string>[];
export function keysOf(enumeration: object): readonly string[] {
  return Object.freeze(Object.keys(enumeration));
}
