/** Returns the list with the key at its end if it is chosen, else without it. */
export function withChoice<K>(list: readonly K[], key: K, isChosen: boolean): K[] {
  const others = list.filter((it) => it !== key);
  return isChosen ? [...others, key] : others;
}

/** Adds the key to the list, or removes it. The result has no empty or repeated elements, even if the list has some. */
export const toggleArrayValue = <K>(list: readonly K[], key: K): K[] =>
  [...new Set(withChoice(list, key, !list.includes(key)))].filter(Boolean);
