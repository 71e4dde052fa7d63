/** Returns the list with the key at its end if it is chosen, else without it. */
export function withChoice<K>(list: readonly K[], key: K, isChosen: boolean): K[] {
  const others = list.filter((it) => it !== key);
  return isChosen ? [...others, key] : others;
}

export const toggleArrayValue = <K>(list: readonly K[], key: K): K[] => withChoice(list, key, !list.includes(key));
