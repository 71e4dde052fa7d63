// The app's own names for the values of a person's data. They are not the codes of the person-data service, and nothing
// converts between the two. For a record that contains codes, use the tables in `@contracts/codes`.

/** Makes a table without inherited members such as `constructor`, because texts from outside are looked up in it. */
export function ownMembersOnly<const M extends Readonly<Record<string, string>>>(members: M): M {
  return Object.freeze(Object.assign(Object.create(null), members));
}

/** Creates an enumeration in which each value equals its key. */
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
