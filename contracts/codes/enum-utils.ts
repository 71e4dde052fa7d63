/*
 * Adds strict mode on top of the core's lookup builders. The core lookup is built without a strict
 * flag and reports a miss as undefined; `failingIf` then either hands it back untouched or wraps
 * it so that a miss throws. The two listing functions pass through unchanged.
 */
import { EnumUtils as CoreEnumUtils } from '../core';

type Lookup<T> = (input: unknown) => T | undefined;

function failingIf<T>(strict: boolean, lookup: Lookup<T>): Lookup<T> {
  if (!strict) return lookup;
  return (input) => {
    const result = lookup(input);
    // String() also accepts a symbol, which a bare template placeholder would reject with a
    // TypeError.
    if (result === undefined) throw new Error(`Invalid enum value: ${String(input)}`);
    return result;
  };
}

/** Same as the core's `EnumUtils`, except that a failed strict lookup throws a plain error, without code and status. */
export const EnumUtils = {
  keysFunc: CoreEnumUtils.keysFunc,
  valuesFunc: CoreEnumUtils.valuesFunc,
  toEnumKeyFunc: <E extends object>(table: E, strict = false) => failingIf(strict, CoreEnumUtils.toEnumKeyFunc(table)),
  toEnumValueFunc: <E extends object>(table: E, strict = false) =>
    failingIf(strict, CoreEnumUtils.toEnumValueFunc(table)),
  toEnumDescFunc: (
    table: object,
    descriptions: Parameters<typeof CoreEnumUtils.toEnumDescFunc>[1],
    strict = false,
  ): Lookup<string> => failingIf(strict, CoreEnumUtils.toEnumDescFunc(table, descriptions)),
};
